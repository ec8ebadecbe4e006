/*
 * Exchanges costume parcels for the rewards of a recipe picked by craft type and star count. Craft
 * does the checks first, then pays the parcels and the price together, then grants: one drawn
 * result when composing, everything in the recipe otherwise.
 */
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
        // The first parcel's stars choose recipe and price, so a second one must match them. A
        // second id is ignored when the craft takes one parcel.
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
