using Host;
using Qel.Events.Shop;

/// <summary>Hears, from the game's start on, what the shops have for the player, and shows it.</summary>
public sealed class ShopNews : Component
{
    protected override void OnCreated()
    {
        Listen<GoodsBought>(OnGoodsBought);
        Listen<ProductBought>(static news =>
            UIManager.OpenUI(eUIType.common_PackageRewardPopup, new uPackageRewardPopup.Param { cashShopTable = news.product! })
        );
        Listen<VictoryOffersReady>(static news => UIManager.OpenUI(eUIType.lobby_ShopPackage_Popup, news.menu));
    }

    private static void OnGoodsBought(GoodsBought news)
    {
        var (rewards, closed) = (news.rewards, news.closed);
        UIManager.OpenUI<uRewardPopup>(eUIType.lobby_RewardPopup, popup =>
        {
            if (popup == null) return;
            popup.SetTitle(Texts.RewardReceived);
            popup.SetRewards(rewards, closed, true);
            popup.SetMaxDesc(false);
        });
    }
}
