/*
 * Init calls Pending.Note and does not read the monster index.
 */
using Host;

[Pending("the way to a stage")]
public class uDungeonShortcutPopup : UIBase
{
    [Pending("the way to a stage")]
    public void Init(int monsterIndex) => Pending.Note();
}
