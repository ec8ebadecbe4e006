using Host;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>The guild war in the entry window: the defender whom the player has chosen, and how others have fared against him.</summary>
[Template("uis/kor/lobby/battle_entry_guild_wars_stageinfo")]
[EntryPanel(DungeonType.GuildWar)]
public partial class uBattleEntry_GuildWar : QelUIScenelet, IEntryPanel, ILook
{
    private const int NoAttacksText = 11378, NoInsigniaText = 11377;

    private const float PictureHeight = 176, FigureHeight = 232;

    [Ui] private QelText lv_, guildName_, name_;
    [Ui] private Image castle_, figure_;
    [Ui] private PowerCheck power_;
    [Ui] private Transform insigniaGrid_;
    [Ui] private History list_;
    private readonly List<uGuildWar_InsigniaIcon> insigniaIconList_ = [];

    Box ILook.Look()
    {
        var attack = Button(OnGameStart).WithPrice(out var cost, out var ticket).Main().Height(EntryPanels.ButtonHeight);
        (cost.text, ticket.Sprite) = ("1", ResourceIcons.Of(eResrouceType.GuildWarTicket));
        return EntryPanels.Sheet(
            Layers(Place(Picture(out figure_).At(Alignment.LowerRight, -6, -26, FigureHeight * 704 / 512, FigureHeight)).Clipped())
                .On("well")
                .Before(out castle_)
                .Height(PictureHeight)
                .Over(Row(Row().Flush().Hug().As(out insigniaGrid_)).On("glass").Pad(8, 3).Hug(), Alignment.UpperLeft, inset: 10)
                .Over(
                    Column(Note(out guildName_), Row(Label(out lv_), Heading(out name_)).Tight())
                        .Flush()
                        .Left()
                        .On("glass")
                        .Pad(12, 6)
                        .Hug(),
                    Alignment.LowerLeft,
                    inset: 10
                )
                .Over(IconButton("search", OnClick_ShowDetail), Alignment.UpperRight, inset: 8),
            Widget(out power_),
            Note("history"), Widget(out list_).Grow(),
            attack);
    }

    public void Init(DungeonType dungeonType, int dungeonIndex)
    {
        if (Defender() is not { } defender) return;
        Show(defender);
        GuildWar.GetGuildWarTargetDefenceBattleLog(defender.uid, GuildWar.OppGuildId, (_, logs) =>
        {
            if (this != null) list_.Init(logs);
        });
        ContinuousBattle.instance.ContinuousBattleFlagOnOff(false);
        PlayLog.Event("EnterGuildWar");
    }

    public void OnGameStart()
    {
        if (!Party.instance.CheckAnyPartyEmpty()) Dialog.Note(GuildWar.EmptyPartyText);
        else if (GuildWar.instance.MyAttackCount < 1) Dialog.Note(NoAttacksText);
        else if (GuildWar.GetLeftTime(false).Seconds <= 0) WarWindows.ShowBattleEndPopup();
        else if (Defender() is { } defender)
        {
            if (defender.insigniaCount > 0) Attack(defender);
            else Dialog.Ask(NoInsigniaText, () => Attack(defender));
        }
    }

    public void OnClick_ShowDetail()
    {
        if (GuildWar.MatchEnemyInfo is { } chosen) WarWindows.ShowMember(chosen.UserId, false);
    }

    protected override void OnEnabled() => Listen<GuildWarNotiEvent>(OnGuildWarNotiEvent);

    protected override void OnDisabled() => ListenNoMore();

    private static GuildWar.MemberInfo? Defender()
    {
        if (GuildWar.Target is null) QelDebug.LogError("[[uBattleEntry_GuildWar.cs]] Not found match target user");
        return GuildWar.Target;
    }

    private static void Attack(GuildWar.MemberInfo defender) =>
        Party.instance.CheckPartyHeroIsDevStep(() =>
            WarWindows.Open<UIBase>(
                eUIType.lobby_ReadyBlock,
                block => GuildWar.RequestGuildWarPvpOpponentSelect(defender, () => UIManager.CloseUI(block))
            )
        );

    private static void OnGuildWarNotiEvent(GuildWarNotiEvent message)
    {
        if (message.EventType == GuildWarNotiEvent.NotiType.GuildWarBattleEnd) WarWindows.ShowBattleEndPopup();
    }

    private void Show(GuildWar.MemberInfo defender)
    {
        (guildName_.text, lv_.text, name_.text) = (WarTexts.Title(defender), DuelTexts.Level(defender.level), defender.name.AsPlain());
        power_.Show(DungeonType.GuildWar, defender.battlePower, "opponent");
        var stage = DungeonTable.GetData(WarRules.Castle(defender.Castle)?.BattleDungeon ?? GlobalVariable.guildWarDungeonIndex);
        uGuildWar_InsigniaIcon.ShowRow(insigniaIconList_, insigniaGrid_, defender);
        Looks.ShowPlace(castle_, $"warfield/{Math.Max(1, (int)defender.castle)}", Looks.Undimmed, PictureKinds.HostileCastle);
        SceneObject.GetOrAddComponent<ThemeColour>().Colour = WarLooks.Colour;
        Looks.Show(figure_, PictureKinds.Presenter.Of("calling", DuelCards.SkinOfLeader(defender.image).Index));
        var heroes = WarLooks.Fighters(GuildWar.MatchEnemyInfo?.HeroProfiles);
        BattleOutlook.Show(stage, Foe.Of(heroes.Select(Qel.Objects.Hero.MakeHero)));
    }

    public class History : WarList<uGuildWar_BattleEntryHistorySlot, GuildWarBattleLog>
    {
        protected override Words WhenEmpty => "War.noBattles";

        public void Init(List<GuildWarBattleLog> logs) => Show(logs);

        protected override void Fill(uGuildWar_BattleEntryHistorySlot slot, GuildWarBattleLog row, int index) => slot.Init(row);
    }
}
