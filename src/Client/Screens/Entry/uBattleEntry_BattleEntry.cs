using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using static Kit;
using BattleEntry = QelNotify.Lobby.BattleEntry;

/// <summary>The window before a battle of one party: the party on the left, the content's panel on the right.</summary>
[Template("uis/kor/lobby/battle_entry"), Window(eUIType.lobby_BattleEntry, UILoadInfo.ParamFlag.main | UILoadInfo.ParamFlag.hideNotUnload)]
public partial class uBattleEntry_BattleEntry : UIBase, ILook
{
    [Ui] private BattleOutlook outlook_;
    [Ui] private PartyOverview party_;
    [Ui] private Transform right_;

    private DungeonType dungeonType_;
    private SceneObject? rightContent_;

    // The enemies stand above the party, where no box covers them.
    Box ILook.Look() => Place(
        BattleOutlook.Behind(out outlook_, ground: new(-305, -2), room: new(4.4f, 2.3f)),
        EntryPanels.Page(Column(Space(), Column(Widget(out party_)).On("window").Pad(16)), Place(out right_)));

    public void Init(DungeonType dungeonType, int dungeonIndex)
    {
        dungeonType_ = dungeonType;
        CreateContent(dungeonType, dungeonIndex);
        EntryBars.ShowForOneParty(dungeonType, this, OnBack);
        party_.Init(dungeonType, rightContent_);
        ContinuousBattle.instance.PopupCauseBattleEnd();
        PlayLog.Event("enter_sgets");
    }

    public void CreateContent(DungeonType dungeonType, int dungeonIndex)
    {
        DropContent();
        rightContent_ = EntryPanels.Create(right_, dungeonType, dungeonIndex);
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        DropContent();
    }

    public override void SetBaseUI()
    {
        EntryBars.ShowForOneParty(dungeonType_, this, OnBack);
        if (ContentHelper.CheckPvPCalcTime()) ContentHelper.ReceivePvPReward();
    }

    public void OnBack()
    {
        if (dungeonType_ == DungeonType.PVP) Notification.instance.SetFlag(eNotificationType.OccupyPVP_RankingChange, false);
        party_.KeepPreset();
        Qel.View.Action.BattleEntry.ChangePriviousView();
    }

    protected override void OnEnabled() => Listen<BattleEntry>(OnBattleEntry);

    protected override void OnDisabled() => ListenNoMore();

    private void OnBattleEntry(BattleEntry message)
    {
        if (message.Notify == BattleEntry.eNotify.Back) OnBack();
    }

    private void DropContent()
    {
        if (rightContent_ != null) DestroyNow(rightContent_);
        rightContent_ = null;
    }
}
