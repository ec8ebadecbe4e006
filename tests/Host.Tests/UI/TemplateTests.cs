using System.Numerics;

namespace Host.Tests.UI;

public class TemplateTests : Stage
{
    private abstract class WindowBase : Component
    {
        [Ui(Body = true)] public SceneObject window_;
    }

    private sealed class Cells
    {
        [Set] public ScrollView view;
        [Set] public GridLayout grid;
    }

    [Template("uis/kor/lobby/letters")]
    private sealed class uLetters : WindowBase, ILook
    {
        public readonly List<string> Done = [];
        [Ui] public SceneObject noMail;
        [Ui] public Button receiveAll;
        [Ui] public Toggle[] tabs;
        [Ui] public Cells cells;
        [Ui] public Text desc;
        [Ui] public Details details;

        Box ILook.Look()
        {
            tabs = new Toggle[3];
            var row = Box.Of<RowLayout>("tabs", [.. Enumerable.Range(0, tabs.Length).Select(i => Box.Tab(out tabs[i], "tab" + i).OnClick(OnTab, i + 1))]);
            foreach (var tab in tabs) tab.Group = row.Element.GetOrAddComponent<ToggleGroup>();
            var look = Box.Of<ColumnLayout>("column", [row, Press(OnReceiveAll).As(out receiveAll), new Box("empty").Height(20).As(out noMail).Hidden(),
                Box.Widget(out cells, "cells"), new Box("words").Height(40).As(out desc), Box.Widget(out details, "details"), Press(OnClose)]);
            desc.Content = "Some words";
            return look;
        }

        public static Box Press(Action click) => new Box(click.Method.Name).Height(50).OnClick(click);

        private void OnReceiveAll() => Done.Add("all");
        private void OnTab(int tab) => Done.Add("tab " + tab);
        private void OnClose() => Done.Add("close");
    }

    private sealed class Details : Component, ILook
    {
        [Ui] public Button delete;
        Box ILook.Look() => uLetters.Press(OnDelete).As(out delete);
        private void OnDelete() => GetComponentInParent<uLetters>()!.Done.Add("delete");
    }

    static TemplateTests()
    {
        WidgetKinds.Set<Cells>(new(PartKind.List, Dress: static p =>
        {
            var list = Lists.Build(p, typeof(Details), typeof(ScrollView), typeof(GridLayout));
            ((Cells)p.Value!).view = list.View;
            ((Cells)p.Value!).grid = list.Grid;
        }));
        Templates.AddFrom(typeof(TemplateTests).Assembly);
    }

    private uLetters Open()
    {
        BuiltIn.Add(Templates.Source);
        var window = BuiltIn.Load<SceneObject>("uis/kor/lobby/letters")!.Copy(Root).GetComponent<uLetters>()!;
        Step();
        return window;
    }

    [Fact]
    public void A_class_is_its_own_template()
    {
        uLetters first = Open(), second = Open();
        Assert.Equal(("window_", "tab1", "noMail"), (first.window_.Name, first.tabs[1].Name, first.noMail.Name));
        Assert.NotSame(first.tabs[1], second.tabs[1]);
        Assert.True(first.cells.grid.Transform.IsBelow(first.Transform) && second.cells.grid.Transform.IsBelow(second.Transform));
        Assert.False(first.noMail.ActiveSelf);

        HostObject.DestroyNow(first.SceneObject);
        foreach (var control in (Selectable[])[second.receiveAll, second.tabs[2], second.tabs[0], second.details.delete]) Tap(control.Rect.ScreenCenter);
        Assert.Equal(["all", "tab 3", "tab 1", "delete"], second.Done);
        Assert.Empty(first.Done);
    }

    [Fact]
    public void The_check_names_what_is_wrong()
    {
        var window = Open();
        Assert.Equal([], WindowCheck.Find(window.SceneObject));
        foreach (var layout in window.GetComponentsInChildren<LinearLayout>()) layout.Enabled = false;
        window.receiveAll.Rect.AnchoredPosition += new Vector2(0, -900);
        window.tabs[0].Transform.LocalPosition = window.tabs[1].Transform.LocalPosition;
        window.desc.Rect.Size = new(20, 10);
        var found = WindowCheck.Find(window.SceneObject);
        Assert.Contains(found, f => f.Contains("OnReceiveAll lies outside"));
        Assert.Contains(found, f => f.Contains("tab0 and") && f.Contains("tab1 cover each other"));
        Assert.Contains(found, f => f.Contains("desc"));
    }

    [Theory]
    [InlineData("uMailBox_New", "Mail box")]
    [InlineData("uMailBox_New.buttonReceiveAll_", "Receive all")]
    [InlineData("uMailBox_New.toggleList0", "Tab 1")]
    [InlineData("uMailBox_New.bossHP_", "Boss HP")]
    public void Captions_come_from_names_unless_the_game_has_better_ones(string key, string caption)
    {
        Assert.Equal(caption, Captions.Of(key));
        var text = Put<Text>(Root, "text", 0, 0, 100, 20);
        text.Caption = key;
        Captions.Source = (owner, member) => owner + "+" + member;
        Captions.Refresh();
        Assert.StartsWith("uMailBox_New+", text.Content);
        text.Content = "written";
        Captions.Refresh();
        Assert.Equal("written", text.Content);
    }
}
