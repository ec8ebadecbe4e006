/*
 * Trades event items for rewards by the recipes of the mix table. ExchangeWindow holds the shared
 * frame: its Init loads the recipes, lets the subclass show the materials, sets the host's scene
 * and fills the list with Slots. A Slot sends its recipe to the server, and the answer comes back
 * through the callback it got in Set to OnResponseExchage, which books the rewards and opens the
 * popup. The concrete window adds only a row of owned materials and a way to the event's shop.
 */
using Host;
using Qel.Helpers;
using Qel.Shared;
using static Kit;
using Event = Qel.Logics.Event;

/// <summary>Trades event items for rewards, by fixed recipes.</summary>
[Template("uis/kor/lobby/lobby_eventpopup_itemmixevent"), Window(eUIType.lobby_EventPopup_ItemMixEvent)]
public class uEventPopup_ItemMixEvent : ExchangeWindow, ILook
{
    [Ui] private Transform materials_;

    /// <summary>
    /// Handed to Show together with materials_, under which its lines stand.
    /// </summary>
    private readonly List<MixResourceItem> mixResourceItemes_ = [];

    Box ILook.Look() => Exchange(
        Row(Row().Tight().Grow().As(out materials_), Button(OnGoToContentsShop, "Events.shop").WithIcon("shop")).Height(60));

    /// <summary>
    /// Does nothing while the shop's event is not running.
    /// </summary>
    public void OnGoToContentsShop()
    {
        if (Event.instance.GetEventInfo(EventData.ContentsShop, true) is { } shop)
            Event.GoToContents(EventAdminTable.GetData(shop.EventIndex));
    }

    /// <summary>
    /// Gathers the items of all recipes, leaves out empty places (0 or less), and names each item
    /// once even if several recipes need it.
    /// </summary>
    protected override void ShowMaterials(List<ItemMixTable> recipes) =>
        mixResourceItemes_.Show(
            materials_,
            [.. recipes.SelectMany(static recipe => recipe.ResourceIndex).Where(static item => item > 0).Distinct()],
            static (line, item, _) => line.Set(item)
        );

    /// <summary>A material, how many of it the player has, and where he gets more.</summary>
    public class MixResourceItem : Component, ILook
    {
        private const int GainText = 60196970;

        [Ui] private uItemCard icon_;
        [Ui] private QelText name_, count_, gain_;

        Box ILook.Look() => Row(
                Widget(out icon_).Size(50),
                Column(
                    Row(Label(out name_).Sized(Letters.Small).Grow(), Label(out count_).Tint(Theme.Gold).Right()).Tight(),
                    Note(out gain_).Tint(Theme.Cream)).Flush().Left().Grow())
            .Gap(6).On("glass").Pad(6, 4).Height(60).Grow();

        public void Set(int item)
        {
            icon_.ShowReward(item, 0);
            (name_.text, count_.text) = (EventLooks.NameOf(item), EventLooks.Owned(item));
            // Of several places the first is the usual one.
            int place = ItemTable.GetData(item).GetLocation01;
            // An item without a known place gets an empty line instead of a sentence with a gap.
            gain_.text = place > 0 ? EventLooks.Say(GainText, place.zorLevelString()) : "";
        }
    }
}

/// <summary>The recipes of events, below the materials that the player has for them.</summary>
public abstract class ExchangeWindow : EventWindow
{
    [Ui] private FestivalHost host_;
    [Ui] private InfiniteScroll<Slot> mixList;

    /// <summary>How far roofs reach over the list: so little that those of the next line aren't seen at first.</summary>
    private const float WithinList = 4;

    protected override EventData Topic => EventData.EventItemMix;

    /// <summary>
    /// A subclass can override this to put the host into another scene; by default the event's own
    /// row decides.
    /// </summary>
    protected virtual EventScenes.Scene SceneOf(EventAdminTable row) => EventScenes.Of(row);

    protected Box Exchange(Box materials) =>
        EventPopup(PopupSize.Full, Title("title"),
            Row(Widget(out host_).Width(FestivalHost.Width), Column(materials, ListOf(out mixList).WithoutTray(WithinList))));

    /// <summary>
    /// Called by Init before the list is filled, even if the event isn't running, so it may rely
    /// only on the recipes it is given.
    /// </summary>
    protected abstract void ShowMaterials(List<ItemMixTable> recipes);

    protected override void Init()
    {
        var mixtables = ItemHelper.GetItemMixTables(MixType.EventItemMix);
        ShowMaterials(mixtables);
        // Only the host depends on the running event. Materials and recipes are shown without it
        // too.
        if (Event.instance.GetEventInfo(EventData.EventItemMix, true) is { } info)
            host_.Show(SceneOf(EventAdminTable.GetData(info.EventIndex)));
        mixList.Show(mixtables, (line, recipe) => line.Set(recipe, OnResponseExchage));
    }

    /// <summary>
    /// An answer without rewards changes nothing. Otherwise the rewards are booked before the popup
    /// opens, so that the Redraw it is given finds the new amounts.
    /// </summary>
    private void OnResponseExchage(ItemMixResp answer)
    {
        if (answer.Rewards is null) return;
        ItemHelper.ProcessRewards(answer.Rewards, true);
        uRewardPopup.Open(EventLooks.RewardTitle, answer.Rewards, Redraw, isAllowEmpty: true);
    }

    /// <summary>Something in a tray below the stall's roof, with its price on the button.</summary>
    public class Slot : QelUIScenelet, ILook, IFillsLines
    {
        private const float PrizeSize = 122, Coin = 30;

        [Ui] private ItemRow needs_;
        [Ui] private uItemCard result_;
        [Ui] private QelText name_, price_, lack_;
        [Ui] private Image coin_, lacking_;
        [Ui] private ToggleBG toggle;
        [Ui] private SceneObject several_;

        private ItemMixTable recipe_ = null!;
        /// <summary>
        /// The window's answer handler, which Set stores and OnExchange passes on with the request.
        /// </summary>
        private Action<ItemMixResp>? mixed_;

        Box ILook.Look()
        {
            // Made ahead of the card because its look is changed by hand. It seems disabled but
            // can still be pressed, and then OnDisableExchange tells why the trade can't be made.
            var tooDear = Button(OnDisableExchange, "Events.trade").Neutral().As(out Button dull);
            (dull.Look, dull.GetComponentInChildren<Text>(includeInactive: true)!.Color) = (StateLook.None, Parchment.Faded);
            var card = Column(
                    Row(
                        // The prize reaches up to the roof.
                        Place(
                            ShopLooks.Rays(190, 0.55f),
                            ShopLooks.Shadow().At(Alignment.LowerCenter, 0, 18, PrizeSize * 0.9f, 26),
                            Widget(out result_).At(Alignment.UpperCenter, 0, 11, PrizeSize, PrizeSize)
                        ).Width(122),
                        Column(
                            Value(out name_).Sized(21).Tint(Parchment.Ink).Center(),
                            Row(Materials(out needs_, 40).Hug()).Center().As(out several_)
                        ).Center().Grow()
                    ).Gap(6).Grow(),
                    Either(
                        out toggle,
                        Button(OnExchange, "Events.trade").Main()
                            .Add(Picture(out coin_, size: Coin)).Add(Value(out price_).Tint(Parchment.Ink)),
                        tooDear.On("price").Add(Picture(out lacking_, size: Coin)).Add(Value(out lack_).Tint(Parchment.Worse))
                    ).Height(48))
                .On("tray").Flush().Width(256).Height(196)
                .Over(Place(ShopLooks.Awning().Across(-1, 29, -4, -4)));
            // The 30 at the top keeps the content clear of the awning that is laid over the card.
            card.Element.GetComponent<LayoutGroup>()!.Padding = new(13, 13, 30, 11);
            // Unity sends presses only to graphics that are raycast targets, and this button has
            // to answer although it looks dull.
            dull.GetComponent<Image>()!.RaycastTarget = true;
            return card;
        }

        /// <summary>
        /// Two conditions: there is room for the reward's card, and the player owns enough of each
        /// material. A recipe without materials meets the second one.
        /// </summary>
        public static bool IsWithinReach(ItemMixTable recipe) =>
            !Event.instance.AreCardsFull(recipe.RewardItem01) && NeedsOf(recipe).All(static need => ItemRow.Owned(need.Item) >= need.Count);

        public void Set(ItemMixTable recipe, Action<ItemMixResp> mixed)
        {
            (recipe_, mixed_, name_.text) = (recipe, mixed, EventLooks.NameOf(recipe.RewardItem01));
            // Turned into a list once, since it is counted and read several times below.
            List<(int Item, int Count)> needs = [.. NeedsOf(recipe)];
            // Several materials get a row of their own, and a single one stands on the button as
            // its price. With none, both stay hidden.
            several_.SetActive(needs.Count > 1);
            if (needs.Count > 1) needs_.ShowMaterials(needs);
            // Fills both buttons alike, because the toggle at the end decides which of them is
            // seen.
            foreach (var (coin, price) in ((Image, QelText)[])[(coin_, price_), (lacking_, lack_)])
            {
                // Several things have no room on a button.
                coin.SceneObject.SetActive(needs.Count == 1);
                price.SceneObject.SetActive(needs.Count == 1);
                if (needs.Count != 1) continue;
                this.ShowItem(needs[0].Item, coin);
                // Owned against needed: 3 in hand for a price of 5 reads "3/5".
                price.text = $"{Utill.GetNumericString(ItemRow.Owned(needs[0].Item))}/{needs[0].Count}";
            }
            // The dull button also appears when only the cards are full. Then the materials
            // suffice, and the price must not look like the reason.
            lack_.Color = needs.Exists(static need => ItemRow.Owned(need.Item) < need.Count) ? Parchment.Worse : Parchment.Ink;
            result_.ShowReward(recipe.RewardItem01, recipe.RewardItemNum01);
            result_.LeaveOutFrame();
            result_.onClick_ = OnDetail;
            // Picks the button by the same test that IsWithinReach offers to callers, so what is
            // seen agrees with what they are told.
            toggle.OnToggle(IsWithinReach(recipe));
        }

        public void OnExchange() => Event.instance.RequestSummerEvent(recipe_.Index, mixed_);
        /// <summary>
        /// Full cards are named first, even if materials are lacking as well, since gathering more
        /// would not help then.
        /// </summary>
        public void OnDisableExchange() =>
            Dialog.Note(Event.instance.AreCardsFull(recipe_.RewardItem01) ? Texts.CardsFull : Texts.FewMaterials);
        public void OnDetail() => EventLooks.ShowContents(recipe_.RewardItem01);

        /// <summary>
        /// Pairs items with counts, drops empty places and adds up an item that is listed twice:
        /// items 101, 102, 101, 0 with counts 2, 1, 3, 0 give 5 of 101 and 1 of 102. Unless they
        /// were added up, owning 4 of 101 would pass for 2 and for 3 separately.
        /// </summary>
        private static IEnumerable<(int Item, int Count)> NeedsOf(ItemMixTable recipe) =>
            recipe.ResourceIndex.Zip(recipe.ResourceCount).Where(static need => need.First > 0)
                .GroupBy(static need => need.First, static (item, same) => (item, same.Sum(static need => need.Second)));
    }
}
