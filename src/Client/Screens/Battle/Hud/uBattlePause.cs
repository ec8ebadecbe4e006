using System.Collections;
using BattleSystem;
using Host;
using Qel.Helpers;
using Qel.Shared;
using static Kit;

/// <summary>The battle stands still while this is shown. A duel is given up when its pause has lasted too long.</summary>
[Template("uis/kor/battle/battlepause"), Window(eUIType.battle_Pause)]
public partial class uBattlePause : UIBase, ILook
{
    private const int PauseLimitKey = 3109, SecondStage = 10102, OverOtherWindows = 1000;
    private const int GiveUpContentText = 4812, GiveUpWeeklyText = 4810, GiveUpMazeText = 4814;
    private const int GiveUpFriendlyText = 4809, GiveUpAnyText = 1386, GiveUpAttackText = 60140001;
    private const float PartyHeight = 200;
    private const int AdventureName = 3110, OccupationName = 3123;
    private const int RaidName = 3131, CompetitionName = 3122, GrandArenaName = 3137;

    [Ui] private SceneObject battlePause, goesOn, pvpPause, exitBtn_;
    [Ui] private QelText pauseTime;
    [Ui] private Image party_;

    public override void OnShowUI()
    {
        base.OnShowUI();
        if (BattleGame.Instance != null) BattleGame.Instance.OnPauseGame();
        exitBtn_.SetActive(
            !Qel.Logics.Tutorial.instance.IsForceTutorial || Qel.Logics.Dungeon.instance.GetDungeonRecord(SecondStage) is not null
        );
        bool isDuel = BattleContents.Current == DungeonType.PVP;
        bool isMenu = BattleGame.Instance != null && BattleGame.Instance.GoesOnInPause;
        battlePause.SetActive(!isDuel && !isMenu);
        goesOn.SetActive(!isDuel && isMenu);
        pvpPause.SetActive(isDuel);
        if (isDuel) StartTask(CountDown());
        ShowParty();
    }

    public override void OnHideUI()
    {
        StopAllTasks();
        if (BattleGame.Instance != null) BattleGame.Instance.OnResumeGame();
        base.OnHideUI();
    }

    public override void OnSortingOrder(int order) => canvas_!.SortingOrder = order + OverOtherWindows;

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    public void OnClose() => UIManager.CloseUI(this);
    public void OnContinue() => OnClose();
    public void OnSetup() => UIManager.OpenUI(eUIType.common_GameOption);

    public void OnGiveUp() =>
        uPopupCommon.OpenUI(
            PopupType.Confirm,
            GiveUpQuestion(),
            confirm: Texts.GiveUp,
            cancle: Texts.Cancel,
            callback: confirmed =>
            {
                if (confirmed)
                    GiveUp();
            }
        );

    Box ILook.Look() => Popup(PopupSize.Narrow, Title("title"), OnClose,
        Column().Height(PartyHeight).Before(out party_),
        Paragraph("waiting").Center().As(out battlePause),
        Paragraph("goesOn").Center().As(out goesOn).Hidden(),
        Row(Picture("hourglass", 28), Value(out pauseTime)).Center().As(out pvpPause).Hidden(),
        Button(OnContinue).WithIcon("play").Main(),
        Button(OnSetup).WithIcon("gear").Neutral(),
        Button(OnGiveUp, Texts.GiveUp).WithIcon("flag").Danger().As(out exitBtn_));

    /// <summary>The party sits down where it fights.</summary>
    private void ShowParty()
    {
        string place = DungeonTable.table_.FindData(Qel.Logics.Dungeon.instance.BattleDungeonIndex)?.DungeonResources ?? "";
        int[] skins =
        [
            .. Qel.Logics.Party.instance.GetPartyHeroes(BattleContents.Current)
                .Select(Qel.Logics.Hero.instance.GetHero)
                .OfType<Qel.Objects.Hero>()
                .Select(static hero => hero.Skin),
        ];
        bool isKnown = place.Length > 0 && skins.Length > 0;
        party_.Transform.Parent!.SceneObject.SetActive(isKnown);
        if (isKnown)
            Looks.ShowPeople(party_, PictureKinds.RestingParty.At(place, skins));
    }

    private static string GiveUpQuestion()
    {
        return BattleContents.Current switch
        {
            DungeonType.Normal => Of(AdventureName),
            DungeonType.Hero => Of(LevelTexts.HeroTrials),
            DungeonType.BreakInTime => Of(LevelTexts.LostPages),
            DungeonType.Subjugation => Of(LevelTexts.Subjugation),
            DungeonType.PVP => Of(OccupationName),
            DungeonType.Raid => Of(RaidName),
            DungeonType.Competition => Of(CompetitionName),
            DungeonType.GrandArena => Of(GrandArenaName),
            DungeonType.Weekly => GiveUpWeeklyText.zorSystemString(),
            DungeonType.Maze => GiveUpMazeText.zorSystemString(),
            DungeonType.GuildWar => GiveUpAttackText.zorSystemString(),
            DungeonType.Guild_Raid or DungeonType.WorldRaid => Texts.GiveUpDamageQuestion.zorSystemString(),
            DungeonType.Friendly => GiveUpFriendlyText.zorSystemString(),
            _ => GiveUpAnyText.zorSystemString(),
        };

        static string Of(int content) => string.Format(GiveUpContentText.zorSystemString(), content.zorLevelString());
    }

    private void GiveUp()
    {
        OnClose();
        if (BattleGame.Instance is { IsBattleResultAction: false } battle) battle.OnGiveUpGame();
    }

    private IEnumerator CountDown()
    {
        float limit = (float)Global.Value(PauseLimitKey);
        if (limit <= 0) yield break;
        while (limit - (QelTime.StageKeepTime + QelTime.StageTime) is >= 0 and var left)
        {
            pauseTime.SetSystemString(Texts.Left, TimeHelper.GetClockText(left));
            yield return new WaitSeconds(1);
        }
        Dialog.Note(Texts.AwayTooLong);
        GiveUp();
    }
}
