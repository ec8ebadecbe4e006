using Host;
using Qel.Shared;

namespace Qel.Logics;

[Pending("content shops")]
public class ContentsShop : BaseLogic<ContentsShop>
{
    /// <summary>Whether the server keeps this shop open.</summary>
    public bool CheckShopState(ShopType type) => User.instance.ContentsStatus is not { } status || type switch
    {
        ShopType.PVPShop => status.ContentShopPvP,
        ShopType.HeroShop => status.ContentShopHero,
        ShopType.GuildShop => status.ContentShopGuild,
        ShopType.FriendShop => status.ContentShopFriend,
        ShopType.EventShop_1 or ShopType.EventShop_2 or ShopType.EventShop_3 or ShopType.EventShop_4 => status.ContentsShopEvent,
        _ => true,
    };

    [Pending("content shops")]
    public void ResponseShopProductBuy(ContentsShopTable table, ShopProductRewards? rewards, int count) => Pending.Note();

    [Pending("content shops")]
    public void SetShopProductListInfo(ShopProductListResp resp) => Pending.Note();
}
