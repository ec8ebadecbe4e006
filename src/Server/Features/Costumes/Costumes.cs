namespace Server.Features;

/// <summary>Composing costume parcels and taking them apart.</summary>
internal sealed class CostumeCrafts : Feature
{
    protected override void Open() => On<CostumeCombineReq>(Craft);

    private CostumeCombineResp Craft(Player player, CostumeCombineReq request)
    {
        var craft = (CombineType)request.CombineType;
        int[] parcels = [.. new[] { request.ItemId1, request.ItemId2 }.Take(CostumeRules.ParcelsFor(craft))];
        int stars = CostumeRules.StarsOf(request.ItemId1);
        bool isCompose = craft == CombineType.CostumeCompose;
        Require(parcels.Length > 0 && stars > 0 && parcels.All(parcel => CostumeRules.StarsOf(parcel) == stars), ResultCode.ErrItemID);
        Require(!isCompose || stars <= CostumeRules.MostStarsToCompose);
        var recipe = CostumeRules.Recipe(craft, stars) ?? throw Refuse(ResultCode.NotFoundKey);
        var price = CostumeRules.Price(craft, stars) is { } row ? Costs.Of(row) : [];
        return new()
        {
            CostList = player.Pay([.. parcels.Select(static parcel => new Cost(parcel, 1)), .. price], Reason.ItemMix),
            Rewards = player.Grant(isCompose ? Chance.Draw(recipe.Reward1) : Boxes.Everything(recipe.Reward1), Reason.ItemMix),
        };
    }
}

/// <summary>The wheel of costumes. Each of its prizes is as likely as the others, and every turn brings new ones.</summary>
internal static class CostumeWheel
{
    public const short Kind = (short)EventData.Roulette_Costume;

    public static int Seed(Player player) => player.Own<WheelSeed>().Seed is > 0 and var seed ? seed : (int)(player.Id % int.MaxValue);

    public static Rewards Spin(Player player, EventAdminTable row, Chance chance)
    {
        player.Pay(CostumeWheelRules.ItemsOf(row).Spin, CostumeWheelRules.SpinCost, Reason.ItemUse);
        var prize = chance.Pick(CostumeWheelRules.Prizes(Seed(player)));
        Shuffle(player, chance);
        return player.Grant(prize.TableIndex, prize.Min, Reason.ItemUse);
    }

    /// <summary>Gives what it has cost.</summary>
    public static int Reset(Player player, EventAdminTable row, Chance chance)
    {
        player.Pay(CostumeWheelRules.ItemsOf(row).Reset, CostumeWheelRules.ResetCost, Reason.ItemUse);
        Shuffle(player, chance);
        return CostumeWheelRules.ResetCost;
    }

    private static void Shuffle(Player player, Chance chance) => player.Own<WheelSeed>().Seed = chance.Between(1, int.MaxValue - 1);
}

[Saved("costumewheel")]
internal sealed class WheelSeed
{
    public int Seed { get; set; }
}
