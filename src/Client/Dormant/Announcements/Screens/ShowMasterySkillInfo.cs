/*
 * Names by its group the mastery skill to be shown.
 */
using QelMessenger;

namespace QelNotify;

public class ShowMasterySkillInfo : Messenger<ShowMasterySkillInfo>
{
    public int group;
}
