using Host;
using Qel.Shared;
using QelNotify.Lobby;

/// <summary>Each shop and each kind of summon has a place of its own. Until that is built, the hall is seen.</summary>
public class SummonPlace : QelScenelet
{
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
    }

    private static string? PlaceOf(TreasureType kind) => kind switch
    {
        TreasureType.FirstSummonHero10 => "meadow_green",
        TreasureType.SealHero => "hall_tales",
        TreasureType.LegendHero => "hall_kings",
        TreasureType.MythicHero => "hall_comets",
        TreasureType.SelectHero => "meadow_lamps",
        TreasureType.Equip => "hall_smithy",
        TreasureType.SealEquip => "hall_cellar",
        TreasureType.LegendEquip => "hall_midnight_dusk",
        TreasureType.Accessories => "hall_savings",
        TreasureType.SealAccessories => "hall_ballroom",
        TreasureType.LegendAccessories => "snow_roses",
        _ => null,
    };
}
