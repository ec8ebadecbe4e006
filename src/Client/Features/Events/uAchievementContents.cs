/*
 * Answers Init with a pending note, whichever achievement index it is given.
 */
using Host;

[Pending("an achievement in a popup")]
public class uAchievementContents : QelUIScenelet
{
    [Pending("an achievement in a popup")]
    public void Init(int achievementIndex) => Pending.Note();
}
