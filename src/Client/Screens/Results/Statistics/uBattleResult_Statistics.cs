using Host;
using Qel.Logics;
using static Kit;

/// <summary>The party's heroes as whole cards, ranked by their shares of everything that happened in the battle. No screen leads
/// here.</summary>
[Template("uis/kor/battle/battleresult_statistics")]
public partial class uBattleResult_Statistics : UIBase, ILook
{
    public record struct Statistic_Hero(long HeroID, long Value, float Percent);

    private const int MostHeroes = 5;

    [Ui] private List<Toggle> toggleGroup_;
    [Ui] private List<uBattleStatisticSlot_Hero> listSlots_;

    Box ILook.Look() => Popup(PopupSize.Medium, Title("Statistics.title"), OnClose,
        uBattleStatistics_List.FigureTabs(out toggleGroup_, OnClick_Tab), Column(Several(out listSlots_, MostHeroes)));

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
        foreach (var (row, hero) in listSlots_.Zip(heroes.OrderByDescending(static hero => (hero.Value, hero.HeroID))))
            row.SetStatistic(hero.HeroID, type, hero.Percent, hero.Value);
        toggleGroup_[type].SetSilently(true);
    }
}
