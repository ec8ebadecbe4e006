using Host;
using Qel.Helpers;
using Qel.Shared;

namespace Qel.Logics;

/// <summary>What the screens of the pub ask, and the heroes who are picked for a mission that hasn't started.</summary>
public partial class PubMission
{
    private const int GoodText = 1541, FineText = 1236;

    public static int GetImmediatelyCost(int missionIndex, int slotIndex) =>
        GetImmediatelyCost(instance.GetMissionByIndex(missionIndex, slotIndex));

    public static int GetImmediatelyCost(Mission? mission) =>
        mission is not null && GetPubTable(mission.Id) is { } row ? PubRules.InstantCost(row, mission, TimeHelper.GetUtcNow()) : 0;

    public static bool CheckUserLevel(int slotIndex) => CheckUserLevel(slotIndex, out _);

    public static bool CheckUserLevel(int slotIndex, out int unlockLevel) =>
        User.instance.Level >= (unlockLevel = PubRules.UnlockLevel(slotIndex));

    public static bool CheckCondition(PubTable? row, long heroId) => CheckCondition(row, Hero.instance.GetHero(heroId));

    public static bool CheckCondition(PubTable? row, Objects.Hero? hero) =>
        row is not null && hero is not null && PubRules.Suits(row, hero.UnitTable, hero.Evolve, hero.Rank, hero.GetBattlePoint);

    public static bool AddToMission(Mission? mission, long heroId)
    {
        if (mission is not { Started: false, Heroes: { } heroes } || GetPubTable(mission.Id) is not { } row) return false;
        if (heroes.Contains(heroId) || heroes.Count >= row.Heroes || !CheckCondition(row, heroId)) return false;
        heroes.Add(heroId);
        return true;
    }

    public static bool RemoveToMission(Mission? mission, long heroId) =>
        mission is { Started: false, Heroes: { } heroes } && heroes.Remove(heroId);

    public static void ClearMissionMember()
    {
        foreach (var mission in instance.missions_.Where(static mission => mission is { Started: false })) mission!.Heroes?.Clear();
    }

    public void GetHeroes(PubTable? row, List<Objects.Hero> heroes)
    {
        heroes.Clear();
        heroes.AddRange(
            Hero.instance.HeroList.Where(hero => !hero.IsGrowthMaterialHero() && !IsJoinedHero(hero.HeroId) && CheckCondition(row, hero))
        );
    }

    public void GetScrollItems(List<Shared.Item> scrolls)
    {
        scrolls.Clear();
        scrolls.AddRange(
            (Item.instance.GetItemListAll() ?? []).Where(static stack => stack.Count > 0 && PubRules.IsScroll(ItemTable.GetData(stack.Id)))
        );
        scrolls.Sort(SortListScrollItem);
    }

    /// <summary>Bought scrolls first, then those with more stars.</summary>
    public int SortListScrollItem(Shared.Item a, Shared.Item b)
    {
        return Key(ItemTable.GetData(b.Id)).CompareTo(Key(ItemTable.GetData(a.Id)));

        static (int, int, int) Key(ItemTable scroll) =>
            (scroll.SubType, GetPubTable(scroll.TypeValue)?.Evolve ?? 0, GetPubTable(scroll.TypeValue)?.Index ?? 0);
    }

    public static int GetGradeStringCode(int grade) => grade switch { 3 => FineText, 2 => GoodText, _ => Texts.FirstTier };

    public static Color GetGradeColor(int grade) => grade switch
    {
        1 => Utill.MakeColor(200, 190, 150, 255),
        2 => Utill.MakeColor(150, 230, 190, 255),
        3 => Utill.MakeColor(150, 226, 232, 255),
        _ => Utill.MakeColor(177, 177, 177, 255),
    };
}
