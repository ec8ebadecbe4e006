using Host;
using Qel.Shared;

namespace Qel.Logics;

[Pending("content shops")]
public class ContentsShop : BaseLogic<ContentsShop>
{
    [Pending("content shops")]
    public bool CheckShopState(ShopType type)
    {
        Pending.Note();
        return true;
    }

    [Pending("content shops")]
    public void ResponseShopProductBuy(ContentsShopTable table, ShopProductRewards? rewards, int count) => Pending.Note();

    [Pending("content shops")]
    public void SetShopProductListInfo(ShopProductListResp resp) => Pending.Note();
}
