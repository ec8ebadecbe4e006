/*
 * Carries a wish for a place in the shop from a caller to uShopMain, which then keeps the same
 * object and writes the player's moves into it. Each SetInfo overload sets the tab and the detail
 * that belongs to it; what it doesn't set keeps its value.
 */
using Qel.Shared;

public partial class uShopMain
{
    /// <summary>
    /// The values serve as menu indexes, Hero 0 and Treasure 1.
    /// </summary>
    public enum OpenGachaMenuType { Hero, Treasure }

    /// <summary>Where the shop opens, and then where the player is in it.</summary>
    public class OpenShopInfo
    {
        public TownContents TownContents { get; private set; }
        public int Menu { get; private set; }
        public ShopType ContentsShopType { get; private set; }
        public OpenGachaMenuType gachaMenuType { get; private set; }

        /// <summary>Runs once, when the tab stands.</summary>
        public Action? Callback { get; private set; }

        /// <summary>
        /// Also puts the coin shop back to PVPShop, so the Store tab uses the overload with a shop
        /// type to keep its choice.
        /// </summary>
        public void SetInfo(TownContents contents)
        {
            (TownContents, ContentsShopType) = (contents, ShopType.PVPShop);
            if (DrawingManager.instance != null) DrawingManager.instance.SetUsePrevGachaMode(false);
        }

        public void SetInfo(TownContents contents, int menu) => (TownContents, Menu) = (contents, menu);
        public void SetInfo(TownContents contents, Action? callback) => (TownContents, Callback, Menu) = (contents, callback, 0);
        public void SetInfo(TownContents contents, ShopType shopType) => (TownContents, ContentsShopType) = (contents, shopType);
        public void SetInfo(TownContents contents, OpenGachaMenuType menu) => (TownContents, gachaMenuType) = (contents, menu);

        public void SetMenuIndex(int menu) => Menu = menu;
        public void SetContentsShopType(ShopType shopType) => ContentsShopType = shopType;
        public void SetGachaMenuType(OpenGachaMenuType menu) => gachaMenuType = menu;
        public void SetEmptyCallback() => Callback = null;
    }
}
