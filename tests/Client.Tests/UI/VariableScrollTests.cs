/*
 * Checks a scroll list whose entries differ in height and whose few slots are reused. The data are
 * the heights themselves, so a slot's content and its place can both be worked out from DataList.
 * Add appends entries and then runs the list's update calls in a fixed order; AssertSeen compares
 * the slots with what must be visible at the current position.
 */
using System.Numerics;
using Host;

namespace Client.Tests.UI;

public class VariableScrollTests : WidgetStage
{
    private sealed class Slot : VariableSlot<int>
    {
        public int Shown;
        public override void UpdateContent(int itemData) => Shown = itemData;
    }

    private sealed class Messages : VariableScroll<int>
    {
        public IEnumerable<VariableSlot<int>> Slots => slots_;
        /// <summary>
        /// An entry's value is its height, which lets AssertSeen add up positions without asking
        /// the list.
        /// </summary>
        protected override Vector2 SlotSizeDeltaAtIndex(int index) => new(300, dataList_[index]);

        protected override void SetBaseItem()
        {
            slotBase_ = new SceneObject("slot", CachedScrollRect.Content!.SceneObject, ui: true);
            slotBase_.Rect.AnchorMin = slotBase_.Rect.AnchorMax = new(0, 1);
            slotBase_.AddComponent<Slot>();
        }
    }

    private readonly Messages list;
    private readonly UIRect content;

    public VariableScrollTests()
    {
        var view = new SceneObject("view", Canvas, ui: true);
        view.Rect.SizeDelta = new(320, 400);
        content = new SceneObject("content", view, ui: true).Rect;
        // Anchored and pivoted at the top left, the content's Y is the distance scrolled down, and
        // slots have negative Y values.
        content.AnchorMin = content.AnchorMax = content.Pivot = new(0, 1);
        view.AddComponent<ScrollRectEx>().Content = content;
        list = view.AddComponent<Messages>();
        (list.spacing_, list.IsUpdateLasPos_, list.LastBtn_) = (new(0, 10), false, new SceneObject("last", view, ui: true));
        Step();
    }

    private void Add(int count)
    {
        // Heights run from 30 to 119 and differ between neighbours: 30, 67, 104, 51 and so on.
        // They depend on the number of entries, so later calls carry on the same row.
        for (int i = 0; i < count; i++) list.DataList.Add(30 + list.DataList.Count * 37 % 90);
        list.UpdateContentSize();
        list.UpdateVisibleRect();
        list.UpdatePosition();
        list.ReuseSlots(1);
        list.FillVisibleRectWithSlots();
        list.RegistScrollEvent();
    }

    private void AssertSeen()
    {
        float top = content.AnchoredPosition.Y, from = 0;
        for (int i = 0; i < list.DataList.Count; from += list.DataList[i++] + 10)
        {
            // Entries outside the 400 high view are skipped. At the top, entry 0 covers 0 to 30
            // and entry 1 covers 40 to 107, with the spacing of 10 between them.
            if (from + list.DataList[i] <= top || from >= top + 400) continue;
            var slot = Assert.Single(list.Slots, s => s.DataIndex == i && !s.IsEmpty);
            Assert.Equal((list.DataList[i], -from), (((Slot)slot).Shown, slot.Top.Y));
        }
        // The upper bound proves the reuse: 200 entries must do with at most 14 slots.
        Assert.InRange(list.Slots.Count(), 1, 14);
    }

    [Fact]
    public void Entries_of_all_sizes_are_seen_wherever_it_is_scrolled_to()
    {
        Add(200);
        AssertSeen();
        // Long jumps in both directions replace all the slots seen, short ones just some of them.
        foreach (float at in (float[])[0, 900, 300, 14_000, 13_200, 50, 0])
        {
            content.AnchoredPosition = new(0, MathF.Min(at, content.Height - 400));
            Step();
            AssertSeen();
        }
        list.SetPos(50);
        AssertSeen();
    }

    [Fact]
    public void Follows_new_entries_only_from_near_its_end()
    {
        Add(50);
        float end = content.Height - 400;
        // A list that is filled for the first time stands at its end, with the button to the last
        // entry hidden.
        Assert.Equal((end, false), (content.AnchoredPosition.Y, list.LastBtn_!.ActiveSelf));
        var data = list.DataList.ToArray();

        content.AnchoredPosition = new(0, 100);
        Step();
        Assert.True(list.LastBtn_.ActiveSelf);
        // Clearing and filling again with one entry more must keep the place at 100, because the
        // reader had left the end.
        list.Clear();
        list.DataList.AddRange(data);
        Add(1);
        Assert.Equal((100, true), (content.AnchoredPosition.Y, list.LastBtn_.ActiveSelf));
        AssertSeen();

        // OnOpen makes the list follow again, so the next entry moves it to the end and hides the
        // button.
        list.OnOpen();
        Add(1);
        Assert.Equal((content.Height - 400, false), (content.AnchoredPosition.Y, list.LastBtn_.ActiveSelf));
        AssertSeen();
    }
}
