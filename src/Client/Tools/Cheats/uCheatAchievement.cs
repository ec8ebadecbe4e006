using System.Collections;
using Host;
using Qel.Shared;
using static Kit;

/// <summary>The last step of each thing that achievements count.</summary>
[Template("uis/kor/lobby/cheat_achievementpopup"), Window(eUIType.lobby_CheatAchievementPopup)]
public class uCheatAchievement : CheatPopup, ILook
{
    [Ui] private InfiniteScroll<uCheatAchievementButton> scroll;
    private CheatList<int, uCheatAchievementButton> buttons = null!;

    Box ILook.Look() => Popup(PopupSize.Wide, Title("title"), OnClose, ListOf(out scroll));

    public override IEnumerator OnCreateUI(object? param) => (buttons = new(scroll, static (slot, key) => slot.Init(key))).MakeSlot();

    public override void OnShowUI()
    {
        base.OnShowUI();
        buttons.Show(AchievementTable.table_.Values
            .OrderBy(static row => (row.AchievementType, row.Key))
            .Where(static row => row.eAchievementType
                is not (AchievementType.None or AchievementType.UserLevel or AchievementType.CollectStar or AchievementType.FirstHero))
            .Where(static row => row.eAchievementContents != AchievementContents.A_AccountLvUp_Reach)
            .GroupBy(static row => row.AchievementContents, static (_, steps) => steps.Last().Index));
    }
}

public class uCheatAchievementButton : Component, ILook
{
    [Ui] private QelText title;
    private int group, maxValue;

    Box ILook.Look() => Strip(Label(out title).Grow()).Height(64).OnClick(OnClick);

    public void Init(int index)
    {
        var row = AchievementTable.GetData(index);
        string goal = CountedWords.Fill(row.AchievementDes.zorMissionString(), "", "n");
        title.text = $"[{GetAchievementType(row.eAchievementType)}] {goal}";
        (group, maxValue) = (row.AchievementContents, row.DataValue2);
    }

    public static string GetAchievementType(AchievementType type) => type switch
    {
        AchievementType.Battle => CheatTexts.Battle.zorSystemString(),
        AchievementType.Hero => CheatTexts.Hero.zorSystemString(),
        AchievementType.Gear => CheatTexts.Gear.zorSystemString(),
        AchievementType.Play => CheatTexts.Play.zorSystemString(),
        AchievementType.DailyMission => CheatTexts.DailyMission.zorSystemString(),
        AchievementType.GuideMission => "Guide",
        _ => "",
    };

    public void OnClick() => uCheatCountPopup.Open(popup => popup.InitAchievement(group, maxValue));
}
