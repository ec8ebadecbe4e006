/*
 * Describes where the shop opens: a contents value plus one detail, which is a menu number, a
 * callback, a shop type or a gacha menu.
 */
using Host;
using Qel.Shared;

[Pending("the shop screen")]
public class uShopMain : UIBase
{
    public enum OpenGachaMenuType { Hero, Treasure }

    /// <summary>Where the shop opens.</summary>
    public class OpenShopInfo
    {
        public TownContents Contents { get; private set; }
        public int Menu { get; private set; }
        public ShopType ShopType { get; private set; }
        public OpenGachaMenuType GachaMenu { get; private set; }
        public Action? Callback { get; private set; }

        /// <summary>
        /// An overload writes its own pair and leaves the other properties as they were.
        /// </summary>
        public void SetInfo(TownContents contents, int menu) => (Contents, Menu) = (contents, menu);
        public void SetInfo(TownContents contents, Action? callback) => (Contents, Callback) = (contents, callback);
        public void SetInfo(TownContents contents, ShopType shopType) => (Contents, ShopType) = (contents, shopType);
        public void SetInfo(TownContents contents, OpenGachaMenuType menu) => (Contents, GachaMenu) = (contents, menu);
    }
}
