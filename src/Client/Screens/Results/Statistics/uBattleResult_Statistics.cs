using Host;
using Qel.Logics;
using static Kit;

/// <summary>The party's heroes as whole cards, ranked by their shares of everything that happened in the battle. No screen leads
/// here.</summary>
[Template("uis/kor/battle/battleresult_statistics"), Window(eUIType.battle_Result_Statistics)]
public partial class uBattleResult_Statistics : UIBase, ILook
{
    public record struct Statistic_Hero(long HeroID, long Value, float Percent);

    private const int MostHeroes = 5;

    [Ui] private List<Toggle> toggleGroup_;
    [Ui] private List<uBattleStatisticSlot_Hero> listSlots_;
    [Ui] private FeaturedFighter star_;

    Box ILook.Look() => Popup(PopupSize.Wide, Title("Statistics.title"), OnClose,
        uBattleStatistics_List.FigureTabs(out toggleGroup_, OnClick_Tab),
        Row(Widget(out star_), Column(Several(out listSlots_, MostHeroes))));

    public override void OnShowUI()
    {
        DoActivate(true);
        ShowStatistics();
    }

    public void ShowStatistics(int type = 0)
    {
        var events = BattleObjectEventManager.instance;
        if (events == null) return;
        Rank(Party.instance.GetPartyHeroes(Dungeon.instance.BattleDungeonType).Where(static id => id > 0).Select(id =>
        {
            events.GetStatistic(id, (BattleStatistic.Type)type, out float percentage, out long value);
            return new Statistic_Hero(id, value, percentage / 100);
        }), type);
    }

    public void OnClick_Tab(int index) => ShowStatistics(index);

    public void OnClose() => UIManager.CloseUI(this);

    private void Rank(IEnumerable<Statistic_Hero> heroes, int type)
    {
        listSlots_.ForEach(static row => row.SceneObject.SetActive(false));
        List<Statistic_Hero> ranked = [.. heroes.OrderByDescending(static hero => (hero.Value, hero.HeroID))];
        foreach (var (row, hero) in listSlots_.Zip(ranked)) row.SetStatistic(hero.HeroID, type, hero.Percent, hero.Value);
        listSlots_[0].Shine(ranked is [{ Value: > 0 }, ..]);
        var best = ranked.Count > 0 ? Qel.Logics.Hero.instance.GetHero(ranked[0].HeroID) : null;
        star_.SceneObject.SetActive(best is not null);
        if (best is not null) star_.Show(best.HeroUnit, best.Skin, ranked[0].Value > 0);
        toggleGroup_[type].SetSilently(true);
    }
}
