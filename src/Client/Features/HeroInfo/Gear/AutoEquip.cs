using Qel.Consts;
using Qel.Shared;
using Hero = Qel.Objects.Hero;
using ItemLogic = Qel.Logics.Item;
using LimitType = Qel.Objects.Item.LimitType;
using Piece = Qel.Objects.EquipItem;

/// <summary>Which pieces are the best for a hero.</summary>
public static class AutoEquip
{
    private const int Last = 99;

    // By kind of option: none, smite, fury, ironskin, indomitable, breakthrough, chain attack.
    private static readonly int[] Physical = [Last, 2, 3, 5, 6, 1, 4], Magic = [Last, 3, 2, 6, 5, 1, 4];
    private static readonly int[] Shooter = [Last, 1, 4, 5, 6, 2, 3], Guard = [Last, 6, 3, 2, 1, 5, 4];

    public static List<Piece> GetHeroEquipedList(Hero hero) => [.. WearRules.Slots.Select(hero.GetEquipItem).OfType<Piece>()];

    /// <summary>For each slot the best piece of the bag, unless what he wears there is better.</summary>
    public static List<Piece> Choose(Hero hero)
    {
        var usable = (ItemLogic.instance.GetEquipItems() ?? [])
            .Concat(GetHeroEquipedList(hero))
            .Where(piece => !piece.Seal && ItemLogic.instance.GetLimitType(piece, hero) == LimitType.None)
            .OrderByDescending(static piece => (piece.Evolve, piece.Transcend, piece.ItemTier))
            .ThenByDescending(static piece => IsKeepsake(piece) && piece.EquipItemTable!.Only >= 1)
            .ThenByDescending(HasCappedOption)
            .ThenByDescending(static piece => piece.Upgrade)
            .ThenByDescending(static piece =>
                piece.RandomStatus1 + piece.RandomStatus2 + piece.RandomStatus3 + piece.RandomStatus4 + piece.RandomStatus5
            )
            .ThenBy(piece => IsKeepsake(piece) ? 0 : GetItemPriority(hero.BattleType, piece.EquipItemTable!.eOptionType))
            .ToList();
        return
        [
            .. WearRules
                .Slots.Select(slot => usable.Find(piece => piece.EquipSlotType == slot))
                .OfType<Piece>()
                .Where(piece => hero.GetEquipItem(piece.Serial) is null),
        ];
    }

    /// <summary>The lower, the better the option suits the class.</summary>
    public static int GetItemPriority(BattleType battleType, OptionType optionType) => battleType switch
    {
        BattleType.Physical => Physical[(int)optionType],
        BattleType.Magic => Magic[(int)optionType],
        BattleType.Shooter => Shooter[(int)optionType],
        BattleType.Defence or BattleType.Support => Guard[(int)optionType],
        _ => Last,
    };

    public static bool IsCapped(Piece piece, int option) =>
        piece.GetExtraStatusLevel(option) >= ItemConst.GetMaxOptionLevel(piece.Transcend, option);

    public static bool IsKeepsake(Piece piece) => piece.EquipSlotType == ItemSubType.Private;

    private static bool HasCappedOption(Piece piece) => IsKeepsake(piece) ? piece.EquipItemTable!.SkillIndex >= 1 && IsCapped(piece, 0)
        : Enumerable.Range(0, piece.GetExtraStatusCount()).Any(option => IsCapped(piece, option));
}
