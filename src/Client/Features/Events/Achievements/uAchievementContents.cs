using Host;
using static Kit;

/// <summary>One reward with a line about it, for the common popup.</summary>
[Template("uis/kor/lobby/achievementcontents")]
public class uAchievementContents : QelUIScenelet, ILook
{
    private const int ReachedText = 3145, OpenedText = 1308, NewItemText = 3176;

    [Ui] private Image icon_;
    [Ui] private QelText count_, subTitle_, goal_;

    public int AchievementIndex { get; private set; }

    Box ILook.Look() =>
        Column(Value(out subTitle_), Note(out goal_).Hidden(), Row(Picture(out icon_, "none", 72), Heading(out count_)).Center())
            .Center()
            .Width(540)
            .Height(150);

    public void Init(int achievementIndex) =>
        Init(achievementIndex, AchievementTable.GetData(achievementIndex).AchievementTilte.zorMissionString(), showsGoal: true);

    public void Init(int achievementIndex, bool enableRetry) => Init(achievementIndex, ReachedText.zorSystemString());

    public void Init(TownContentsTable row) =>
        Show($"<color=#F7C95C>{row.ContentsName.zorLevelString()}</color>{OpenedText.zorSystemString()}", row.IconFolder, row.Icon, 0);

    public void Init(Qel.Shared.Rewards rewards)
    {
        if (rewards.Items is [.., var last]) Show(NewItemText.zorSystemString(), last.Id, last.Count);
    }

    private void Init(int achievementIndex, string words, bool showsGoal = false)
    {
        var row = AchievementTable.GetData(AchievementIndex = achievementIndex);
        Show(words, row.RewardIndex, row.RewardNum);
        if (showsGoal) goal_.text = EventLooks.Mission(row.AchievementDes, row.DataValue1, row.DataValue2);
        goal_.SceneObject.SetActive(showsGoal);
    }

    private void Show(string words, int item, int count) =>
        Show(words, ItemTable.GetData(item).IconFolder, ItemTable.GetData(item).Icon, count);

    private void Show(string words, string folder, string icon, int count)
    {
        (subTitle_.text, count_.text) = (words, count > 1 ? Utill.GetNumericString(count) : "");
        QelIcon?.GetIcon(folder, icon, icon_);
    }
}
