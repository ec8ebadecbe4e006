using Host;
using Qel.Logics;
using static Kit;
using BattlePlayer = Qel.Objects.BattlePlayer;
using Figure = BattleStatistic.Type;

/// <summary>Who of the own side dealt, took and healed how much.</summary>
[Template("uis/kor/battle/battlestatistics_mono"), Window(eUIType.battle_BattleStatistic)]
public partial class uBattleStatistic_Mono : StatisticWindow, ILook
{
    private const int MostDamageText = 60199400, ToughestText = 60199401, MostHealingText = 60199402;
    private static readonly int[] honours = [MostDamageText, ToughestText, MostHealingText];

    /// <summary>That of a whole party's lines: beside fewer, the best fighter would lose his head.</summary>
    private const float PartyHeight = 378;

    [Ui] private uBattleStatistics_List player;
    [Ui] private FeaturedFighter star_;

    Box ILook.Look() =>
        Fitted(Popup(PopupSize.Wide, Title("Statistics.title"), OnClose,
            uBattleStatistics_List.FigureTabs(out toggleList_, OnClick_Tab),
            Row(Widget(out star_).AtLeast(FeaturedFighter.Width, PartyHeight), Widget(out player))));

    /// <summary>The figures are gone with the battle's scene.</summary>
    public static void OpenForParty()
    {
        if (BattleObjectEventManager.instance == null) return;
        UIManager.OpenUI<uBattleStatistic_Mono>(eUIType.battle_BattleStatistic, static window =>
        {
            if (window != null) window.Init();
        });
    }

    public void Init()
    {
        player.Init(RecordsOf(Party.instance.GetPartyHeroes(Dungeon.instance.BattleDungeonType)));
        OnClick_Tab_Code(Figure.GivenDamage);
    }

    public void Init_Raid(List<BattlePlayer> players)
    {
        Fill(player, players.ConvertAll(RowOf), RecordsOf(players.SelectMany(HeroesOf)));
        OnClick_Tab_Code(Figure.GivenDamage);
    }

    /// <summary>Each of these players is one party of the player himself.</summary>
    public void Init_WorldRaid(List<BattlePlayer> players) =>
        InitParties(players.Select(static party => (0, HeroesOf(party).ToList())));

    /// <summary>Rounds that were not fought are left out.</summary>
    public void Init_Arena() => InitParties(Arena.instance.PlayersWinList
        .Zip(Arena.instance.MyArenaTeam.Parties, static (winner, party) => (winner: (int)winner, party.HeroList()))
        .Where(static round => round.winner != 0));

    public void OnClick_Tab(int type) => LayOut((Figure)type, true);

    protected override void LayOut(Figure type, bool forceClose)
    {
        player.SetStatistic(type, forceClose);
        var best = player.Best;
        star_.SceneObject.SetActive(best is not null);
        if (best is not null) star_.Show(best.Unit, best.Skin, best[type] > 0, honour: honours[(int)type]);
    }

    private static IEnumerable<long> HeroesOf(BattlePlayer owner) => owner.Heroes.Select(static hero => hero.HeroId);

    private void InitParties(IEnumerable<(int Winner, List<long> Heroes)> parties)
    {
        List<PartyBattleStatistics> rows = [];
        List<BattleStatistic> heroes = [];
        foreach (var (winner, ids) in parties)
        {
            var records = RecordsOf(ids);
            rows.Add(new() { PartyIndex = rows.Count, WinTeam = winner, listHeroId = records.ConvertAll(static hero => hero.HeroID) });
            rows[^1].SetStatistics(records);
            heroes.AddRange(records);
        }
        player.Init(rows, heroes);
        OnClick_Tab_Code(Figure.GivenDamage);
    }
}
