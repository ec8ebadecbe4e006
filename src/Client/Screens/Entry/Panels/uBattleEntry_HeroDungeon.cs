using Host;
using Qel;
using Qel.Helpers;
using Qel.Logics;
using Qel.Scene;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>The hero dungeon of the day in the entry window; between two of them it shows the coming one.</summary>
[Template("uis/kor/lobby/battle_entry_heroinfo")]
[EntryPanel(DungeonType.Hero)]
public partial class uBattleEntry_HeroDungeon : StagePanel, ILook
{
    [Ui] private QelText diffText_, modeName_;
    [Ui] private Button modeButton_;
    [Ui] private SceneObject modeChangeAni_;

    private bool mode_, isAsking;

    private static Dungeon Logic => Dungeon.instance;

    private static int Shown => Logic.HeroDungeonIndex < 1 ? Logic.NextHeroDungeonIndex : Logic.HeroDungeonIndex;

    /// <summary>Whether a trial has left the rota, but is still served: it stays open whatever the time.</summary>
    private static bool IsEndless => HeroDungeonTable.table_.FindData(Logic.HeroDungeonIndex)?.eLiveCheck == LiveCheck.Close;

    private static bool IsOpen => Logic.HeroDungeonIndex > 0 && (IsEndless || TimeHelper.GetUtcNow() <= Logic.CurHeroDungeonEndTime);

    /// <summary>Whether no stage has been played yet: scenes can be left out only once they have been seen.</summary>
    private static bool IsFirst => Logic.GetHeroDungeonTableList(Shown).TrueForAll(static stage => Logic.GetDungeonRecord(stage) is null);

    Box ILook.Look() => Frame(
        Row(
            Button(OnSelectDungeonDiff, out diffText_).WithIcon("flag").Neutral().Height(46).Grow(),
            Button(OnModeChange, out modeName_).Neutral().Width(200).Height(46).As(out modeButton_).WithDot(out modeChangeAni_)),
        after: IconButton("shop", OnHeroShop));

    public override void Init(DungeonType dungeonType, int dungeonIndex)
    {
        Notification.instance.SetFlag(eNotificationType.HeroDungeon_ChangeDungeon, false);
        Notification.BroadNotificationUpdate(eNotificationType.HeroDungeon_ChangeDungeon);
        if (IsFirst) QelPlayerPrefs.SetInt(Logic.GetHeroDungeonCutSceneModeKey(), 0);
        mode_ = IsFirst || QelPlayerPrefs.GetInt(Logic.GetHeroDungeonCutSceneModeKey(), 1) == 1;
        modeChangeAni_.SetActive(modeButton_.Interactable = !IsFirst);
        DungeonDifficulty.SetDifficulty(DungeonType.Hero, Logic.GetSaveHeroDungeonDiff(Shown));
        Promotion.PlacementShow("EnterAltar");
        PlayLog.Event("enter_grejd");
    }

    public void Refresh()
    {
        diffText_.text = Dungeon.GetDifficultyString((int)Logic.HeroDungeonDifficulty, false);
        modeName_.Caption = $"{nameof(uBattleEntry_Adventure)}.{(mode_ ? "story" : "battle")}";
        if (Logic.GetHeroDungeonTable(Shown, (int)Logic.HeroDungeonDifficulty) is not { } stage) return;
        Logic.SetDungeonReady(stage, mode_);
        Show(stage, TimeLeft(), HeroDungeonTable.GetData(Shown).DungeonTitle.zorLevelString());
        SetEnterButton(IsOpen, IsOpen && IsCleared);
    }

    public void OnModeChange()
    {
        QelPlayerPrefs.SetInt(Logic.GetHeroDungeonCutSceneModeKey(), (mode_ = !mode_) ? 1 : 0);
        Refresh();
    }

    public void OnSelectDungeonDiff() => UIManager.OpenUI(eUIType.lobby_SelectDungeonDifficult, DungeonType.Hero);

    public void OnHeroShop()
    {
        var shop = new uShopMain.OpenShopInfo();
        shop.SetInfo(TownContents.Store, ShopType.HeroShop);
        SceneManager.instance!.ChangeView(eMainViewType.GachaView, shop);
    }

    public override void OnGameStart()
    {
        if (IsOpen) EntryStart.CheckParty(DungeonType.Hero, EntryStart.ReqGameStart);
        else Dialog.Note(Texts.NoHeroTrial);
    }

    public override void OnContinuousBattle()
    {
        if (IsOpen) base.OnContinuousBattle();
        else Dialog.Note(Texts.NoHeroTrial);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Listen<DungeonDifficulty>(OnDungeonDifficulty);
        Listen<QelNotify.TimeEvent>(OnTimeEvent);
    }

    private static string TimeLeft() => IsEndless ? ""
        : IsOpen ? TimeHelper.GetLeftText(Logic.CurHeroDungeonEndTime)
        : Texts.NoHeroTrial.zorSystemString();

    private void OnDungeonDifficulty(DungeonDifficulty chosen)
    {
        if (chosen.DungeonType == DungeonType.Hero) Refresh();
    }

    private void OnTimeEvent(QelNotify.TimeEvent tick)
    {
        if (tick.interval != 1) return;
        SetCaption(TimeLeft());
        if (
            isAsking
            || IsEndless
            || TimeHelper.GetUtcNow() <= (Logic.HeroDungeonIndex < 1 ? Logic.NextHeroDungeonStartTime : Logic.CurHeroDungeonEndTime)
        )
            return;
        isAsking = true;
        ClientCoroutine.Start(ProtocolLobby.OnHeroDungeon, (bool arrived) =>
        {
            isAsking = false;
            if (this == null || !SceneObject.ActiveInHierarchy) return;
            if (arrived) Init(DungeonType.Hero, 0);
            else SceneManager.instance!.ChangeView(eMainViewType.LobbyChallengeView);
        });
    }
}
