/*
 * Lays out a page with tabs at the side and a grid of recycled hero cards. Fill sets the callback
 * for the slots before Show gives the list its size. Sorting flips a flag and only refreshes the
 * slots, while filtering flips another and changes the size and the count text.
 */
using Host;
using static Kit;

/// <summary>How to write a whole screen with a menu at the side and a grid of cards.</summary>
[Template("examples/cards")]
public class CardsExample : Component, ILook, ISample
{
    [Ui] private List<Toggle> kinds;
    [Ui] private InfiniteScroll<HeroSlot> heroes;
    [Ui] private QelText count, order;
    private bool reversed, fewer;

    Box ILook.Look() => Page(Row(
        Tabs(out kinds, null, ["heroes", "spirits"], down: true),
        CardGrid(ListOf(out heroes), out count, out order, OnSort, OnFilter)));

    void ISample.Fill()
    {
        kinds[0].IsOn = true;
        // The ids repeat every 15 slots: index 16 shows hero 2, or hero 14 when reversed.
        heroes.Setup((index, slot) => slot.Show(reversed ? 15 - index % 15 : 1 + index % 15));
        Show();
    }

    private void OnSort()
    {
        reversed = !reversed;
        heroes.Refresh();
    }

    private void OnFilter()
    {
        fewer = !fewer;
        Show();
    }

    private void Show()
    {
        int shown = fewer ? 5 : 38;
        heroes.SetScrollSize(shown, false);
        count.text = $"{shown} / 120";
    }

    public class HeroSlot : Component, ILook
    {
        [Ui] private uItemCard card;

        Box ILook.Look() => Widget(out card).Size(112);

        public void Show(long hero) => uItemCardFunc.InitHero(card, hero, false);
    }
}
