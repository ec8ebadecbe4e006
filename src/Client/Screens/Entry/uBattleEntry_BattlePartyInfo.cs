using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>The player's party above those of his allies.</summary>
[Template("uis/kor/lobby/battle_entry_battlepartyinfo")]
[EntryPanel(DungeonType.Raid, DungeonType.Guild_Raid, DungeonType.DeathMatch, DungeonType.GuildWar, ShowsParties = true)]
public partial class uBattleEntry_BattlePartyInfo : uFrameBase, IEntryPanel, ILook
{
    [Ui] private uBattleEntry_PartySelector partySelector_;
    [Ui] private uBattleEntry_UserPartyInfo userPartyInfo_;
    [Ui] private List<uBattleEntry_AllyPartyInfo> allyPartyInfos_;
    [Ui] private DeathMatchGuide guide_;
    [Ui] private SceneObject raidTip_, mateTip_, free_, mates_;

    private DungeonType dungeonType_;
    private const float SeatHeight = 100;

    private int seats_ = GameConsts.MaxUserPartyMembers_Raid;

    Box ILook.Look()
    {
        // Free places lie on the field around the boss.
        var allies = Several(out allyPartyInfos_, GameConsts.MaxUserPartyMembers_DeathMatch - 1);
        var free = Row([.. allyPartyInfos_.Select(static (ally, i) => ally.Seat(isLeft: i % 2 == 0))]).Pad(30, 0).As(out free_);
        return EntryPanels.PartySheetBelow(free, [
            Widget(out partySelector_),
            Widget(out userPartyInfo_),
            Widget(out guide_).Height(92),
            Tiles(uBattleEntry_AllyPartyInfo.Width, uBattleEntry_AllyPartyInfo.Height, [.. allies]).As(out mates_),
            Row(
                    Row(Picture("help", 30), Paragraph("uRaid_New.tip").Grow()).Grow().As(out raidTip_),
                    Row(Picture("help", 30), Paragraph("DeathMatchGuide.mate").Grow()).Grow().As(out mateTip_),
                    Button(OnPartyFormation, "PartyOverview.OnPartyFormation").WithIcon("flag").Width(240).Height(46)
                )
                .Right(),
        ]);
    }

    void IEntryPanel.Init(DungeonType dungeonType, int dungeonIndex)
    {
        seats_ =
            dungeonType is DungeonType.Raid or DungeonType.Guild_Raid && !Raid.IsSoloRaid(dungeonIndex)
                ? GameConsts.MaxUserPartyMembers_Raid
                : 1;
        Init(dungeonType);
    }

    public void Init(DungeonType dungeonType)
    {
        (dungeonType_, IsOn) = (dungeonType, true);
        if (IRaidLogic.Of(dungeonType) is { SelectedTable: { } raid } logic)
            SceneObject.GetOrAddComponent<ThemeColour>().Colour = BossColours.Of(RaidBoss.Of(raid, (int)logic.RaidDifficulty).Dungeon);
        userPartyInfo_.Init(dungeonType);
        var allies = Qel.Logics.Battle.instance.GetMyTeamInfo().FindAll(static player => player.UserID != Qel.Logics.User.MyId);
        foreach (var (index, card) in allyPartyInfos_.Index())
            card.Init(dungeonType, allies.ElementAtOrDefault(index), hasSeat: index < seats_ - 1);
        mates_.SetActive(allies.Count > 0);
        bool isAlone = dungeonType == DungeonType.DeathMatch && allies.Count == 0;
        free_.SetActive(seats_ > 1);
        guide_.SceneObject.SetActive(isAlone);
        mateTip_.SetActive(isAlone);
        raidTip_.SetActive(dungeonType is DungeonType.Raid or DungeonType.Guild_Raid);
        partySelector_.Init(dungeonType);
    }

    public override void Refresh() => Init(dungeonType_);

    public override void Hide()
    {
        KeepPreset();
        base.Hide();
    }

    public void OnPartyFormation()
    {
        if (Qel.Logics.Battle.instance.GetMyInfo() is { IsReady: true })
        {
            Dialog.Note(Texts.ReadyAlready);
            return;
        }
        KeepPreset();
        Qel.Helpers.ContentHelper.OnPartyFormation();
    }

    /// <param name="room">Beside the parties, where the boss stands; without it he stands above them, between the free places.</param>
    public void PutFreePlaces(float room)
    {
        const float Gap = 16;
        var places = free_.GetOrAddComponent<LayoutElement>();
        if (places.IgnoresLayout = room > 0)
            free_.Rect.Hold(Alignment.LowerLeft, EntryPanels.PartyWidth + Gap, 0, room - 2 * Gap, SeatHeight);
    }

    private void KeepPreset() => Party.instance.SetContentsPartyIndexChange(partySelector_.DungeonType, partySelector_.PresetIndex);
}
