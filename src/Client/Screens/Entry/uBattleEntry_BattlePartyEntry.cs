using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using QelNotify;
using static Kit;
using BattleEntry = QelNotify.Lobby.BattleEntry;
using EntryView = Qel.View.Action.BattleEntry;

/// <summary>The window before a battle of several parties: theirs on the left, the content's panel on the right.</summary>
[Template("uis/kor/lobby/battle_partyentry"), Window(eUIType.lobby_BattlePartyEntry, UILoadInfo.ParamFlag.main)]
public partial class uBattleEntry_BattlePartyEntry : UIBase, ILook, ISizeChanged
{
    /// <summary>From this width on a boss has room between the panels, where he stands whole.</summary>
    private const float WideScreen = 1690, UsualWidth = 1280;

    [Ui] private BattleOutlook outlook_;
    [Ui] private Transform left_, right_;

    private DungeonType dungeonType_;
    private uFrameBase? leftContent_, rightContent_;

    private IEnumerable<uFrameBase> Panels => new[] { rightContent_, leftContent_ }.Where(static panel => panel != null)!;

    Box ILook.Look() => Place(
        Widget(out outlook_).Inside(),
        EntryPanels.Page(Place(out left_), Place(out right_)));

    public void Init(DungeonType dungeonType, int dungeonIndex)
    {
        dungeonType_ = dungeonType;
        Arena.instance.CurrentMode = Arena.Mode.Normal;
        CreateContent(dungeonType, dungeonIndex);
        SetBaseUI();
        ContentHelper.ReceivePvPReward();
        if (dungeonType == DungeonType.WorldRaid) PlayLog.Event("enter_worldraid");
        else if (dungeonType == DungeonType.GrandArena) PlayLog.Event("enter_djj");
    }

    void ISizeChanged.OnSizeChanged()
    {
        LeaveRoom(dungeonType_);
        PutFreePlaces();
    }

    public void CreateContent(DungeonType dungeonType, int dungeonIndex)
    {
        LeaveRoom(dungeonType);
        rightContent_ = EntryPanels.Create(right_, dungeonType, dungeonIndex) is { } right ? right.GetComponent<uFrameBase>() : null;
        leftContent_ = EntryPanels.Create(left_, dungeonType, dungeonIndex, showsParties: true) is { } left
            ? left.GetComponent<uFrameBase>()
            : null;
        PutFreePlaces();
    }

    private void PutFreePlaces()
    {
        if (leftContent_ is not uBattleEntry_BattlePartyInfo parties || parties == null) return;
        float between = SceneObject.Rect.Rect.Width - 2 * PageEdge - EntryPanels.PartyWidth - EntryPanels.Width;
        parties.PutFreePlaces(outlook_.IsBetween ? between : 0);
    }

    private void LeaveRoom(DungeonType dungeonType)
    {
        // What a boss swings reaches farther to the left.
        const float Aside = (EntryPanels.PartyWidth - EntryPanels.Width) / 2 + 22;
        bool isRaid = dungeonType is DungeonType.Raid or DungeonType.Guild_Raid or DungeonType.WorldRaid;
        float width = SceneObject.Rect.Rect.Width, aside = MathF.Max(0, width - UsualWidth) / 2;
        outlook_.IsBetween = isRaid && width >= WideScreen;
        // Elsewhere the boss of a raid stands above the parties, as the content's panel is high.
        if (outlook_.IsBetween)
            outlook_.Leave(ground: new(Aside, -170), room: new(2.4f, 2), distance: 9);
        else if (isRaid && (dungeonType == DungeonType.WorldRaid || Qel.Logics.Battle.instance.GetMyTeamInfo().Count > 1))
            outlook_.Leave(ground: new(-225 - aside, 126), room: new(2.4f, 1.56f));
        else if (dungeonType == DungeonType.GrandArena)
            outlook_.Leave(ground: new(-270, 106), room: new(4.5f, 2.3f), distance: 15, height: 1.1f);
        else if (dungeonType == DungeonType.DeathMatch)
            outlook_.Leave(ground: new(-300, 84), room: new(4.5f, 2.3f), distance: 13, height: 1.1f);
        else if (isRaid)
            outlook_.Leave(ground: new(-215 - aside, 44), room: new(2.4f, 2));
        else
            outlook_.Leave(ground: new(396, 30), room: new(2.4f, 2));
    }

    public override void SetBaseUI() => EntryBars.ShowForSeveralParties(dungeonType_, this, OnBack);

    public override void OnShowUI()
    {
        base.OnShowUI();
        RegistEvent();
        foreach (var panel in Panels) DestroyNow(panel.SceneObject);
    }

    public override void OnHideUI()
    {
        WorldRaid.instance.CurrentMode = WorldRaid.Mode.Normal;
        if (Arena.instance.CurrentMode != Arena.Mode.Ready) Arena.instance.CurrentMode = Arena.Mode.Normal;
        UnRegistEvent();
        base.OnHideUI();
    }

    public override void OnDestroyUI() => UnRegistEvent();

    public void RegistEvent()
    {
        Listen<BattleEntry>(OnBattleEntry);
        Listen<RaidUserPartyMatchResult>(OnUserPartyMatchResult);
    }

    public void UnRegistEvent()
    {
        foreach (var panel in Panels.Where(static panel => panel.IsOn)) panel.Hide();
        ListenNoMore();
    }

    public void OnBack()
    {
        var content = Dungeon.instance.BattleDungeonType;
        if (content is DungeonType.Raid or DungeonType.Guild_Raid) LeaveRaid(content);
        else EntryView.ChangePriviousView();
        Dungeon.instance.InitDungeonType();
    }

    public void ChangeRaidPriviousView()
    {
        Raid.instance.ClearUserParty();
        GuildRaid.instance.ClearUserParty();
        EntryView.ChangePriviousView();
    }

    private void LeaveRaid(DungeonType content)
    {
        if (Qel.Logics.Battle.instance.PartyID < 1)
        {
            ChangeRaidPriviousView();
            return;
        }
        Raid.instance.StopAutoReady();
        if (content == DungeonType.Raid) Raid.instance.OnRequestLeaveParty(_ => ChangeRaidPriviousView());
        else GuildRaid.instance.OnRequestLeaveParty(_ => ChangeRaidPriviousView());
    }

    private void OnBattleEntry(BattleEntry message)
    {
        if (message.Notify == BattleEntry.eNotify.Back) OnBack();
    }

    private void OnUserPartyMatchResult(RaidUserPartyMatchResult _)
    {
        LeaveRoom(dungeonType_);
        foreach (var panel in Panels) panel.Refresh();
    }
}
