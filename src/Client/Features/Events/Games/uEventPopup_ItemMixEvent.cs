using Host;
using Qel.Helpers;
using Qel.Shared;
using static Kit;
using Event = Qel.Logics.Event;

/// <summary>Trades event items for rewards, by fixed recipes.</summary>
[Template("uis/kor/lobby/lobby_eventpopup_itemmixevent")]
public class uEventPopup_ItemMixEvent : ExchangeWindow, ILook
{
    [Ui] private Transform materials_;

    private readonly List<MixResourceItem> mixResourceItemes_ = [];

    Box ILook.Look() => Exchange(
        Row(Row().Tight().Grow().As(out materials_), Button(OnGoToContentsShop, "Events.shop").WithIcon("shop")));

    public void OnGoToContentsShop()
    {
        if (Event.instance.GetEventInfo(EventData.ContentsShop, true) is { } shop)
            Event.GoToContents(EventAdminTable.GetData(shop.EventIndex));
    }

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

        Box ILook.Look() =>
            Column(
                    Row(
                            Widget(out icon_).Size(56),
                            Column(Label(out name_), Value(out count_).Tint(Theme.Gold)).Flush().Left().Grow()
                        )
                        .Tight()
                        .Height(66),
                    Note(out gain_).Center().Height(20)
                )
                .Flush()
                .On("inset")
                .Pad(8, 4)
                .Grow();

        public void Set(int item)
        {
            icon_.ShowReward(item, 0);
            (name_.text, count_.text) = (EventLooks.NameOf(item), EventLooks.Owned(item));
            // Of several places the first is the usual one.
            int place = ItemTable.GetData(item).GetLocation01;
            gain_.text = place > 0 ? EventLooks.Say(GainText, place.zorLevelString()) : "";
        }
    }
}

/// <summary>The recipes of events, below the materials that the player has for them.</summary>
public abstract class ExchangeWindow : EventWindow
{
    [Ui] private FestivalHost host_;
    [Ui] private InfiniteScroll<Slot> mixList;

    protected override string Colour => EventScenes.ColourOf(EventData.EventItemMix);

    protected override string Scenery => "hall_kitchen";

    protected virtual EventScenes.Scene SceneOf(EventAdminTable row) => EventScenes.Of(row);

    protected Box Exchange(Box materials) =>
        EventPopup(PopupSize.Full, Title("title"),
            Row(Widget(out host_).Width(FestivalHost.Width), Column(materials, ListOf(out mixList))));

    protected abstract void ShowMaterials(List<ItemMixTable> recipes);

    protected override void Init()
    {
        var mixtables = ItemHelper.GetItemMixTables(MixType.EventItemMix);
        ShowMaterials(mixtables);
        if (Event.instance.GetEventInfo(EventData.EventItemMix, true) is { } info)
            host_.Show(SceneOf(EventAdminTable.GetData(info.EventIndex)));
        mixList.Show(mixtables, (line, recipe) => line.Set(recipe, OnResponseExchage));
    }

    private void OnResponseExchage(ItemMixResp answer)
    {
        if (answer.Rewards is null) return;
        ItemHelper.ProcessRewards(answer.Rewards, true);
        uRewardPopup.Open(EventLooks.RewardTitle, answer.Rewards, Redraw, isAllowEmpty: true);
    }

    public class Slot : QelUIScenelet, ILook
    {
        [Ui] private ItemRow needs_;
        [Ui] private uItemCard result_;
        [Ui] private QelText name_;
        [Ui] private ToggleBG toggle;

        private ItemMixTable recipe_ = null!;
        private Action<ItemMixResp>? mixed_;

        Box ILook.Look() =>
            Strip(
                    Materials(out needs_, 64).Hug(),
                    Picture("next", 30),
                    Widget(out result_).Size(80),
                    Value(out name_).Grow(),
                    Either(out toggle, Button(OnExchange, "Events.trade").Main(), Button(OnDisableExchange, "Events.trade").Grey())
                        .Width(160)
                        .Height(50)
                )
                .Loose()
                .Height(104);

        public static bool IsWithinReach(ItemMixTable recipe) =>
            !Event.instance.AreCardsFull(recipe.RewardItem01) && NeedsOf(recipe).All(static need => ItemRow.Owned(need.Item) >= need.Count);

        public void Set(ItemMixTable recipe, Action<ItemMixResp> mixed)
        {
            (recipe_, mixed_, name_.text) = (recipe, mixed, EventLooks.NameOf(recipe.RewardItem01));
            needs_.ShowMaterials(NeedsOf(recipe));
            result_.ShowReward(recipe.RewardItem01, recipe.RewardItemNum01);
            result_.onClick_ = OnDetail;
            toggle.OnToggle(IsWithinReach(recipe));
        }

        public void OnExchange() => Event.instance.RequestSummerEvent(recipe_.Index, mixed_);
        public void OnDisableExchange() =>
            Dialog.Note(Event.instance.AreCardsFull(recipe_.RewardItem01) ? Texts.CardsFull : Texts.FewMaterials);
        public void OnDetail() => EventLooks.ShowContents(recipe_.RewardItem01);

        private static IEnumerable<(int Item, int Count)> NeedsOf(ItemMixTable recipe) =>
            recipe.ResourceIndex.Zip(recipe.ResourceCount).Where(static need => need.First > 0)
                .GroupBy(static need => need.First, static (item, same) => (item, same.Sum(static need => need.Second)));
    }
}
