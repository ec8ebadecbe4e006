using Host;
using QelNotify;
using static Kit;
using Figure = BattleStatistic.Type;

/// <summary>Ranks heroes by one figure, alone or below their players or parties.</summary>
public class uBattleStatistics_List : QelScenelet, ILook
{
    [Ui] private ScrollRectEx view_;
    [Ui] private List<SceneObject> vacant_;

    private readonly Dictionary<long, uBattleStatisticSlot_Player> dicPlayerSlot_ = [];
    private readonly Dictionary<int, uBattleStatisticSlot_Party> dicPartySlot_ = [];
    private readonly Dictionary<long, uBattleStatisticSlot_Hero> dicHeroSlot_ = [];
    private readonly OrderedDictionary<long, UserBattleStatistics> dicUserStatistics_ = [];
    private readonly SortedDictionary<int, PartyBattleStatistics> dicPartyStatistics_ = [];
    private List<BattleStatistic> listHeroes_ = [];

    public Figure StatisticType { get; set; }

    /// <summary>Who leads in the shown figure.</summary>
    public BattleStatistic? Best => listHeroes_.MaxBy(hero => hero[StatisticType]);

    /// <summary>What all of them have done together.</summary>
    public long Total => listHeroes_.Sum(hero => hero[StatisticType]);

    /// <summary>The colour of the bars, where two sides are compared.</summary>
    public Color? SideColour { get; set; }

    /// <summary>How many lines the other side has; where this one has fewer heroes, their places stay empty.</summary>
    public int Places { get; set; }

    public int Count => listHeroes_.Count;

    private Transform transLayout_ => view_.Content!;

    Box ILook.Look()
    {
        var look = Scroll(out view_);
        foreach (var place in Several(out vacant_, GlobalVariable.maxPartyMember_, Vacant))
        {
            place.Element.WantHeight(StatisticBarRow.Height);
            place.Element.Transform.SetParent(transLayout_, keepWorldPlace: false);
        }
        // The last line stands on a thicker edge.
        var lines = view_.Content!.SceneObject.GetComponent<LayoutGroup>()!;
        lines.Padding = lines.Padding with { Bottom = 6 };
        return look;
    }

    private static Box Vacant(out SceneObject place, int i) =>
        new Box("vacant").On("card").Tint(Theme.Ink with { A = 0.3f }).As(out place).Hidden();

    /// <summary>The tabs of a window with such lists, in the order of the figures.</summary>
    internal static Box FigureTabs<T>(out List<T> tabs, Action<int> chosen) where T : Component =>
        Tabs(out tabs, chosen, ["Statistics.dealt", "Statistics.taken", "Statistics.healed"], name: "figure");

    public void Init(IEnumerable<BattleStatistic?> heroes)
    {
        dicUserStatistics_.Clear();
        dicPartyStatistics_.Clear();
        listHeroes_ = [.. heroes.OfType<BattleStatistic>()];
    }

    public void Init(IEnumerable<UserBattleStatistics> players, IEnumerable<BattleStatistic?> heroes)
    {
        Init(heroes);
        foreach (var player in players) dicUserStatistics_[player.UserId] = player;
    }

    public void Init(IEnumerable<PartyBattleStatistics> parties, IEnumerable<BattleStatistic?> heroes)
    {
        Init(heroes);
        foreach (var party in parties) dicPartyStatistics_[party.PartyIndex] = party;
    }

    /// <param name="forceClose">Players and parties no longer show their heroes.</param>
    public void SetStatistic(Figure type, bool forceClose)
    {
        StatisticType = type;
        foreach (var row in transLayout_.Children) row.SceneObject.SetActive(false);
        if (dicUserStatistics_.Count > 0) ShowPlayers(forceClose);
        else if (dicPartyStatistics_.Count > 0) ShowParties(forceClose);
        else ShowHeroes(listHeroes_, listHeroes_.Sum(hero => hero[type]));
    }

    protected override void OnEnabled()
    {
        Listen<BattleStatistics_PlayerSlot>(OnNotify_PlayerSlot);
        Listen<BattleStatistics_PartySlot>(OnNotify_PartySlot);
    }

    protected override void OnDisabled() => ListenNoMore();

    private void OnNotify_PlayerSlot(BattleStatistics_PlayerSlot message)
    {
        if (!dicPlayerSlot_.TryGetValue(message.UserID, out var row)) return;
        row.IsOpen = message.IsOpen;
        SetStatistic(StatisticType, false);
    }

    private void OnNotify_PartySlot(BattleStatistics_PartySlot message)
    {
        if (!dicPartySlot_.TryGetValue(message.PartyIndex, out var row)) return;
        row.IsOpen = message.IsOpen;
        SetStatistic(StatisticType, false);
    }

    private void ShowPlayers(bool forceClose)
    {
        long total = dicUserStatistics_.Values.Sum(player => player[StatisticType]);
        foreach (var player in dicUserStatistics_.Values.OrderByDescending(player => player[StatisticType]))
        {
            long value = player[StatisticType];
            var row = Append(dicPlayerSlot_, player.UserId, uBattleStatisticSlot_Player.Create);
            row.SetStatistic(player, (float)value / total, value);
            row.IsOpen &= !forceClose;
            if (row.IsOpen) ShowHeroes(listHeroes_.Where(hero => hero.OwnerID == player.UserId), value);
        }
    }

    private void ShowParties(bool forceClose)
    {
        foreach (var party in dicPartyStatistics_.Values)
        {
            var row = Append(dicPartySlot_, party.PartyIndex, uBattleStatisticSlot_Party.Create);
            row.SetStatistic(party, StatisticType);
            row.SetToggleBG(row.IsOpen &= !forceClose);
            if (row.IsOpen) ShowHeroes(listHeroes_.Where(hero => party.listHeroId.Contains(hero.HeroID)), party[StatisticType]);
        }
    }

    private void ShowHeroes(IEnumerable<BattleStatistic> heroes, long total)
    {
        foreach (var (place, hero) in heroes.OrderByDescending(hero => hero[StatisticType]).Index())
        {
            var row = Append(dicHeroSlot_, hero.HeroID, uBattleStatisticSlot_Hero.Create);
            row.SetStatistic(hero, (float)hero[StatisticType] / total, hero[StatisticType]);
            row.Shine(place == 0 && total > 0);
        }
        foreach (var place in vacant_.Take(Places - listHeroes_.Count))
        {
            place.SetActive(true);
            place.Transform.SetAsLastSibling();
        }
    }

    private TRow Append<TKey, TRow>(Dictionary<TKey, TRow> rows, TKey key, Func<Transform, TRow> create)
        where TKey : notnull
        where TRow : Component
    {
        if (!rows.TryGetValue(key, out var row)) rows[key] = row = create(transLayout_);
        if (SideColour is { } colour && row is StatisticBarRow bar) bar.BarColour = colour;
        row.SceneObject.SetActive(true);
        row.Transform.SetAsLastSibling();
        return row;
    }
}
