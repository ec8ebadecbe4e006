using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the lobby")]
public class CostumeShop : PendingView
{
    public CostumeShop(ViewSystem viewSystem) : base(viewSystem, eMainViewType.CostumeShopView)
    {
        renderType = ZoneType.Hero;
    }
}
