using Host;

[Pending("the change of battle power")]
public class uHeroBattlePowerChangePopup : UIBase
{
    [Pending("the change of battle power")]
    public static void ShowChangePopup(int before, int after) => Pending.Note();
}
