/*
 * Turns essences and crystals into others, for gold where the cost row asks it. Assemble picks a
 * builder by the request's type, and each builder only works out a Craft: what is taken, what is
 * given and the gold. Nothing changes hands until Assemble has checked that Craft; then it pays
 * and grants under the same reason.
 */
namespace Server.Features;

/// <summary>Essences and crystals are composed and taken apart. A request names what is to come out.</summary>
internal sealed class ItemAssembly : Feature
{
    private sealed record Craft(List<Cost> Takes, List<Cost> Gives, long Gold);

    protected override void Open() => On<ItemAssemblyReq>(Assemble);

    private static ItemAssemblyResp Assemble(Player player, ItemAssemblyReq request)
    {
        var (type, count) = ((CombineType)request.CombineType, request.CombineCount);
        Require(count >= 1, ResultCode.ErrItemCnt);
        var target = ItemTable.table_.FindData(request.TargetId) ?? throw Refuse(ResultCode.ErrItemID);
        var (craft, reason) = type switch
        {
            CombineType.EssenceCompose => (request.IsChaning ? Chain(player, target, count) : Essences(type, target, count), Reason.EssenceCompose),
            CombineType.EssenceDecompose => (Essences(type, target, count), Reason.EssenceDeCompose),
            CombineType.CrystalCompose => (Crystals(type, count), Reason.CrystalCompose),
            CombineType.CrystalDecompose => (Crystals(type, count), Reason.CrystalDeCompose),
            _ => throw Refuse(ResultCode.InvalidParameter),
        };
        // Crystals never looks at the target, so this is where a target its recipe does not yield
        // is refused. A Craft that takes nothing is refused too.
        Require(craft.Takes.Count > 0 && craft.Gives.Exists(made => made.Code == target.Index), ResultCode.InvalidParameter);
        // Counts are multiplied as long but granted as int. A yield of 2 for a count of
        // 2,000,000,000 makes 4,000,000,000, which the cast below would garble.
        Require(craft.Gives.TrueForAll(static made => made.Count <= int.MaxValue) && craft.Gold <= int.MaxValue, ResultCode.ErrItemCnt);
        if (craft.Gold > 0) craft.Takes.Add(new(ItemCode.Gold, craft.Gold));
        return new() { CostList = player.Pay(craft.Takes, reason), Rewards = player.Grant(craft.Gives.Select(static made => new Prize(made.Code, (int)made.Count)), reason) };
    }

    private static Craft Essences(CombineType type, ItemTable target, long count)
    {
        var recipe = Found(CraftRules.Recipes(type).FirstOrDefault(row => row.TypeValue == target.TypeValue && Yield(row, 1).Exists(made => made.Code == target.Index)));
        var source = Found(CraftRules.Essence(recipe.TypeValue, recipe.Tier1));
        // Composing takes Tier2 sources for each craft, taking apart takes one. With Tier2 at 3
        // and a count of 4, twelve essences go.
        long each = type == CombineType.EssenceCompose ? recipe.Tier2 : 1;
        return new([new(source.Index, each * count)], Yield(recipe, count), count * CraftRules.Gold(Found(CraftRules.EssenceCostRow(type, recipe.Tier1))));
    }

    /// <summary>Here the count is what the player wants to own in the end. The essences in between never reach the bag.</summary>
    private static Craft Chain(Player player, ItemTable target, int count)
    {
        var plan = CraftRules.PlanEssences(target.TypeValue, target.ItemStar, count, code => player.Count(code)) ?? throw Refuse(ResultCode.InsufficientItem);
        // Only the first entry of Made is handed over, and Assemble refuses the plan unless that
        // entry is the target.
        return new(plan.Used, [.. plan.Made.Take(1)], plan.Gold);
    }

    /// <summary>Each direction takes the kinds that the other one yields.</summary>
    private static Craft Crystals(CombineType type, long count)
    {
        var (recipe, opposite) = (Found(CraftRules.Recipes(type).FirstOrDefault()), Found(CraftRules.Recipes(CraftRules.Opposite(type)).FirstOrDefault()));
        // The opposite recipe supplies only the kinds; its amounts are replaced by this recipe's
        // Tier2 times the count.
        var takes = Yield(opposite, 1).ConvertAll(kind => kind with { Count = recipe.Tier2 * count });
        return new(takes, Yield(recipe, count), count * CraftRules.Gold(Found(CraftRules.CrystalCostRow(type))));
    }

    private static List<Cost> Yield(CombineTable recipe, long count) => Boxes.Everything(recipe.Reward1).ConvertAll(prize => new Cost(prize.Index, prize.Count * count));

    private static T Found<T>(T? row) where T : class => row ?? throw Refuse(ResultCode.NotFoundKey);
}
