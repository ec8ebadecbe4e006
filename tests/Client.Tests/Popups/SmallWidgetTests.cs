/*
 * Tries small widgets one by one in the sample world: the arrows of a scroll view, a drop-down
 * menu, a blocking window and a hero's health gauge. The widgets are built in the safe area or
 * opened as windows, then driven through their own members and a few steps.
 */
using Host;
using Qel.Logics;
using Qel.Shared;

namespace Client.Tests.Popups;

public class SmallWidgetTests : SampleWorld
{
    private static SceneObject Make(string name, SceneObject? parent = null) => new(name, parent ?? UIManager.instance!.SafeArea!.SceneObject, ui: true);

    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void Arrows_point_to_what_lies_beyond_an_edge(float beyond, bool seen)
    {
        // The content is 300 high in a view of 100 and hangs from its top edge, so beyond is the
        // length pushed out above. One unit is too little for the upper arrow, two are enough;
        // below, 198 or 199 remain. Both are 200 wide, so nothing lies to the left.
        var view = Make("view").AddComponent<ScrollView>();
        view.Rect.SizeDelta = new(200, 100);
        var content = Make("content", view.SceneObject).Rect;
        (content.AnchorMin, content.AnchorMax, content.Pivot, content.SizeDelta, content.AnchoredPosition) = (new(0.5f, 1), new(0.5f, 1), new(0.5f, 1), new(200, 300), new(0, beyond));
        view.Content = content;
        var guide = UIManager.CreateUIObject<uScrollRectGuide>(view.Transform)!;
        guide.parentScrollRect_ = view;
        // Switched off and on once the view is known, so that the guide starts with it.
        guide.Enabled = false;
        guide.Enabled = true;
        Step();
        Assert.Equal((seen, true), (guide.GetArrow(uScrollRectGuide.Direction.Top)!.ActiveSelf, guide.GetArrow(uScrollRectGuide.Direction.Bottom)!.ActiveSelf));
        Assert.False(guide.GetArrow(uScrollRectGuide.Direction.Left)!.ActiveSelf);
    }

    [Fact]
    public void A_menu_does_what_was_chosen_and_shows_its_header_again()
    {
        int done = 0;
        var menu = Open<uSimpleDropDownList>(eUIType.common_SimpleDropDown);
        menu.ClearDropDownItem();
        menu.AddDropDownItem("One", null);
        menu.AddDropDownItem("Two", () => done++);
        // Initialised twice on purpose: one choice must still run its action once.
        menu.InitDropDownItem();
        menu.InitDropDownItem();
        var box = menu.GetComponentInChildren<Dropdown>()!;
        // The header has place 0, so "Two" is 2. Afterwards the value falls back to 0, unless
        // isRecoverSelect_ is off.
        box.Value = 2;
        Assert.Equal((1, 0), (done, box.Value));
        menu.isRecoverSelect_ = false;
        box.Value = 2;
        Assert.Equal((2, 2), (done, box.Value));
    }

    [Fact]
    public void Nobody_leaves_a_window_that_waits()
    {
        var block = Open<uReadyBlock>(eUIType.lobby_ReadyBlock);
        Press(Key.Escape);
        Assert.True(block.IsOpen);
    }

    [Fact]
    public void A_second_healing_adds_to_the_first()
    {
        Dungeon.instance.battleDungeonType_ = DungeonType.Maze;
        var gauge = uHeroGaugeSlot.CreateSlot(UIManager.instance!.SafeArea!)!.GetComponentInChildren<uHeroStatusGauge>(includeInactive: true)!;
        gauge.SceneObject.SetActive(true);
        var bar = gauge.GetComponentInChildren<UIProgressbar>(includeInactive: true)!;
        gauge.AddValue(0.5f);
        Assert.Equal(0, gauge.HpValue);
        // From 0.2 the healings lead to 0.2 + 0.5 + 0.2 = 0.9. The second comes after ten steps,
        // and what is left of the first must not be lost.
        bar.Value = 0.2f;
        gauge.AddValue(0.5f);
        Step(10);
        gauge.AddValue(0.2f);
        Step(120);
        Assert.Equal(0.9f, gauge.HpValue, 3);
        Dungeon.instance.battleDungeonType_ = DungeonType.Normal;
        gauge.Init(1);
        Assert.False(gauge.SceneObject.ActiveSelf);
    }
}
