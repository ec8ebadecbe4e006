using Host;
using Qel.Helpers;
using Qel.Shared;
using static Kit;

/// <summary>The best of what a kind of summon can bring, for its picture.</summary>
public static class SummonPrizes
{
    /// <summary>How many stand side by side, the keeper among them.</summary>
    public const int Places = 5;

    // Kinds that can bring the same heroes begin with another role, and show others of them.
    private const int Roles = 5;

    private static readonly TreasureType[] faces =
        [TreasureType.Hero, TreasureType.SealHero, TreasureType.LegendHero, TreasureType.MythicHero, TreasureType.SelectHero];

    /// <summary>Equipment and the rarest heroes have the stage to themselves.</summary>
    public static bool HasKeeper(TreasureType kind) => !kind.GivesEquipment() && kind != TreasureType.MythicHero;

    /// <summary>Which of those beside the keeper stands in the middle.</summary>
    public static int StarOf(TreasureType kind) => Places / 2 - (HasKeeper(kind) ? 1 : 0);

    /// <summary>One of each role, from left to right. The star among them has the middle of the stage.</summary>
    public static List<UnitTable> HeroesOf(TreasureType kind)
    {
        List<UnitTable> heroes =
        [
            .. AllHeroesOf(kind)
                .ThenBy(unit => (unit.BattleType + (int)kind) % Roles)
                .ThenBy(unit => (unit.Index + (int)kind) % 2)
                .DistinctBy(static unit => unit.BattleType)
                .Take(RoomFor(kind)),
        ];
        if (heroes is not [var star, ..]) return heroes;
        heroes.RemoveAt(0);
        heroes.Insert(Math.Min(heroes.Count, StarOf(kind)), star);
        return heroes;
    }

    /// <summary>Who stands for a kind in a menu: its star, or somebody else of its stage where an earlier kind has him already.</summary>
    public static UnitTable? FaceOf(TreasureType kind)
    {
        List<int> taken = [];
        foreach (var other in faces.TakeWhile(other => other != kind))
            if (Next(other) is { } hero) taken.Add(hero.Skin);
        return Next(kind);

        UnitTable? Next(TreasureType of)
        {
            var heroes = HeroesOf(of);
            var star = heroes.ElementAtOrDefault(Math.Min(heroes.Count - 1, StarOf(of)));
            return star is null || !taken.Contains(star.Skin) ? star : heroes.Find(hero => !taken.Contains(hero.Skin)) ?? star;
        }
    }

    /// <summary>Pieces that look different.</summary>
    public static List<ItemTable> PiecesOf(TreasureType kind) =>
    [
        .. IndicesOf(kind, TableType.ItemTable)
            .Select(static index => ItemTable.table_.FindData(index))
            .OfType<ItemTable>()
            .OrderByDescending(static item => ItemRules.EquipRowOf(item)?.ItemGrade)
            .ThenByDescending(static item => ItemRules.EquipRowOf(item)?.ItemTier)
            .DistinctBy(static item => (item.IconFolder, item.Icon))
            .Take(RoomFor(kind)),
    ];

    private static IOrderedEnumerable<UnitTable> AllHeroesOf(TreasureType kind) =>
        IndicesOf(kind, TableType.UnitTable)
            .Select(static index => UnitTable.table_.FindData(index))
            .OfType<UnitTable>()
            .Distinct()
            .OrderByDescending(static unit => unit.Tier);

    private static int RoomFor(TreasureType kind) => HasKeeper(kind) ? Places - 1 : Places;

    private static List<int> IndicesOf(TreasureType kind, TableType type)
    {
        if (DrawingManager.instance!.GetDataList(kind) is not [var offer, ..]) return [];
        if (RandomBoxTable.table_.FindData(offer.LinkIndex) is not { } box) return [];
        var rewards = ItemHelper.GetRandomBoxRewards(box, true);
        List<int> indices = [.. rewards.Where(reward => reward.RewardType == type).Select(static reward => reward.TableIndex)];
        ItemHelper.ClearRandomBoxRewardList(rewards);
        return indices;
    }
}

/// <summary>Names whom or what a summon can bring, below those who stand on the stage.</summary>
public class SummonPrizeRow : Component, ILook
{
    private const int PageturnerText = 60192700, GritText = 60192701;

    [Ui] private SceneObject keeperRoom_;
    [Ui] private QelText keeper_;
    [Ui] private List<SummonPrize> cells_;

    Box ILook.Look() =>
        Row([
                Column(Space(), SummonPrize.NamePlate(Label(out keeper_), Note("keeper")))
                    .Pad(6, 0)
                    .Width(SummonPrize.UsualWidth)
                    .As(out keeperRoom_),
                .. Several(out cells_, SummonPrizes.Places),
            ])
            .Flush()
            .Center();

    public void Show(TreasureType kind)
    {
        var heroes = kind.GivesHeroes() ? SummonPrizes.HeroesOf(kind) : [];
        var pieces = kind.GivesHeroes() ? [] : SummonPrizes.PiecesOf(kind);
        keeperRoom_.SetActive(SummonPrizes.HasKeeper(kind));
        keeper_.SetSystemString(kind.GivesHeroes() ? PageturnerText : GritText);
        cells_.ShowCount(heroes.Count + pieces.Count);
        int star = SummonPrizes.StarOf(kind);
        foreach (var (i, hero) in heroes.Index()) cells_[i].Show(hero, isStar: i == star);
        foreach (var (i, piece) in pieces.Index()) cells_[i].Show(piece, isStar: i == star);
    }
}

/// <summary>The name of a hero or a piece. That of the star is larger, as he is himself.</summary>
public class SummonPrize : QelUIScenelet, ILook
{
    // How far the places on the stage seem to be from each other.
    public const float UsualWidth = 168;
    private const float StarWidth = 258, StarLetters = 24, NameHeight = 21, StarHeight = 29, LeastLetters = 12;

    [Ui] private QelText name_, tier_, rank_;
    [Ui] private SceneObject rankPlate_;

    Box ILook.Look()
    {
        var rank = Row(Label(out rank_).Tint(Theme.Brown)).On("ready").Pad(18, 2).Center().Hug().As(out rankPlate_).Hidden();
        var look = Column(Space(), Row(rank).Center(), NamePlate(Label(out name_), Note(out tier_))).Flush().Pad(6, 0).Width(UsualWidth);
        (name_.Wraps, name_.MinSize) = (false, LeastLetters);
        return look;
    }

    /// <summary>Names who or what stands above the plate.</summary>
    internal static Box NamePlate(Box name, Box rank) =>
        Column(name.Center().Height(NameHeight), rank.Tint(Theme.Gold).Center().Height(18)).On("tooltip").Pad(8, 4).Flush();

    public void Show(UnitTable hero, bool isStar)
    {
        name_.SetLevelString(hero.Name);
        tier_.text = isStar ? UnitSkinTable.GetData(hero.Skin).Title.zorLevelString() : ItemHelper.GetItemTierText((sbyte)hero.Tier);
        rank_.text = ItemHelper.GetItemTierText((sbyte)hero.Tier);
        rankPlate_.SetActive(isStar);
        Praise(isStar);
    }

    public void Show(ItemTable piece, bool isStar)
    {
        name_.SetLevelString(piece.ItemName);
        int tier = ItemRules.EquipRowOf(piece)?.ItemTier ?? 0;
        tier_.text = tier > 0 ? ItemHelper.GetItemTierText((sbyte)tier) : "";
        rankPlate_.SetActive(false);
        Praise(isStar);
    }

    private void Praise(bool isStar)
    {
        var room = GetComponent<LayoutElement>()!;
        room.MinWidth = room.PreferredWidth = isStar ? StarWidth : UsualWidth;
        var line = name_.GetComponent<LayoutElement>()!;
        line.MinHeight = line.PreferredHeight = isStar ? StarHeight : NameHeight;
        name_.FontSize = isStar ? StarLetters : (float)Letters.Body;
    }
}
