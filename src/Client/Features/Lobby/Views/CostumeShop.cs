/*
 * Shows the costume shop in the hero zone and, on leaving, hands back the hero book's data.
 */
using System.Collections;
using Rendering;

namespace Qel.View.Action;

public partial class CostumeShop : LobbyView
{
    public CostumeShop(ViewSystem viewSystem)
        : base(viewSystem, eMainViewType.CostumeShopView, eUIType.lobby_CostumeShop) => renderType = ZoneType.Hero;

    /// <summary>
    /// The shop is initialised through the callback, because it exists only after opening.
    /// </summary>
    public override IEnumerator OnEnter(object? data) => OpenAndWait<uCostumeShop>(data, static shop => shop.Init());

    /// <summary>The hero of the book whose costumes were looked at.</summary>
    public override object? GetDataOnLeave() => uHeroInfos.GetHeroBookData();
}
