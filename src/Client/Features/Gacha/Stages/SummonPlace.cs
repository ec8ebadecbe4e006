using Host;
using Qel.Shared;
using QelNotify.Lobby;

/// <summary>Each shop and each kind of summon has a place of its own. Until that is built, the hall is seen.</summary>
public class SummonPlace : QelScenelet
{
    private const string Smithy = "hall_smithy";

    /// <summary>The glow of the smithy's fire, which the dusk around the treasures would drown.</summary>
    [Set] private SceneObject hearth_ = null!;

    protected override void OnEnabled() => Listen<SetShopMainSpineModel>(OnChosen);
    protected override void OnDisabled() => ListenNoMore();

    private void OnChosen(SetShopMainSpineModel wanted)
    {
        string? place = wanted.townContents switch
        {
            TownContents.Gacha => PlaceOf(wanted.treasureType.BaseKind()),
            TownContents.Costume => "hall_laundry",
            TownContents.Store or TownContents.CashShop => "hall_kitchen",
            _ => null,
        };
        GetComponent<ModelRenderer>()!.Model = place is null ? "" : "place/" + place;
        hearth_.SetActive(place == Smithy);
    }

    private static string? PlaceOf(TreasureType kind) => kind switch
    {
        TreasureType.FirstSummonHero10 => "meadow_green",
        TreasureType.SealHero => "hall_tales",
        TreasureType.LegendHero => "hall_kings",
        TreasureType.MythicHero => "hall_comets",
        TreasureType.SelectHero => "meadow_lamps",
        TreasureType.Equip => Smithy,
        TreasureType.SealEquip => "hall_cellar",
        TreasureType.LegendEquip => "hall_midnight_dusk",
        TreasureType.Accessories => "hall_savings",
        TreasureType.SealAccessories => "hall_ballroom",
        TreasureType.LegendAccessories => "snow_roses",
        _ => null,
    };
}
