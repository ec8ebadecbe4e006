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

    [Template("uis/kor/lobby/letters", Frame.Bare)]
    private sealed class uLetters : WindowBase, IDesigned
    {
        public readonly List<string> Done = [];
        [Ui] public SceneObject objectNoMail_;
        [Ui] public Button buttonReceiveAll_;
        [Ui(3)] public List<Toggle> toggleList_;
        [Ui(In = nameof(toggleList_))] public SceneObject[] newMarks_;
        [Ui] public Cells cells_;
        [Ui] public CanvasGroup canvasGroup_;
        [Ui] public Text remainTime_, desc_;
        [Ui] public Details details_;
        [Ui(On = nameof(details_))] public RowLayout beside_;
        [Click(nameof(buttonReceiveAll_))] private void OnReceiveAll() => Done.Add("all");
        [Click(nameof(toggleList_), First = 1)] private void OnToggle(int tab) => Done.Add("tab " + tab);
        [Click] public void OnClose() => Done.Add("close");

        void IDesigned.Design()
        {
            foreach (var element in window_.Transform.Children) element.SceneObject.AddComponent<LayoutElement>().FlexibleHeight = 1;
            window_.AddComponent<ColumnLayout>().Padding = 20;
            toggleList_[0].Group!.SceneObject.AddComponent<RowLayout>();
        }
    }

    private sealed class Details : Component
    {
        [Ui] public uLetters owner;
        [Ui] public Text name_;
        [Click] public void OnDelete() => owner.Done.Add("delete");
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
        Assert.Equal(("window_", "toggleList1", "OnClose"), (first.window_.Name, first.toggleList_[1].Name, first.window_.GetComponentsInChildren<Button>().Single(b => b.Name == "OnClose").Name));
        Assert.NotSame(first.toggleList_[1], second.toggleList_[1]);
        Assert.True(first.cells_.grid.Transform.IsBelow(first.Transform) && second.cells_.grid.Transform.IsBelow(second.Transform));
        Assert.Same(first, first.details_.owner);
        Assert.Same(first.details_.SceneObject, first.beside_.SceneObject);
        Assert.Same(first.toggleList_[2].Transform, first.newMarks_[2].Transform.Parent);
        Assert.False(first.objectNoMail_.ActiveSelf);

        HostObject.DestroyNow(first.SceneObject);
        Tap(second.buttonReceiveAll_.Rect.ScreenCenter);
        Tap(second.toggleList_[2].Rect.ScreenCenter);
        Tap(second.toggleList_[0].Rect.ScreenCenter);
        foreach (string name in (string[])["OnDelete", "OnClose"]) Tap(second.GetComponentsInChildren<Button>().Single(b => b.Name == name).Rect.ScreenCenter);
        Assert.Equal(["all", "tab 3", "tab 1", "delete", "close"], second.Done);
        Assert.Empty(first.Done);
    }

    [Fact]
    public void The_check_names_what_is_wrong()
    {
        var window = Open();
        Assert.Equal([], WindowCheck.Find(window.SceneObject));
        foreach (var layout in window.GetComponentsInChildren<LinearLayout>()) layout.Enabled = false;
        window.buttonReceiveAll_.Rect.AnchoredPosition += new Vector2(0, -900);
        window.toggleList_[0].Transform.LocalPosition = window.toggleList_[1].Transform.LocalPosition;
        window.desc_.Rect.Size = new(20, 10);
        var found = WindowCheck.Find(window.SceneObject);
        Assert.Contains(found, f => f.Contains("buttonReceiveAll_ lies outside"));
        Assert.Contains(found, f => f.Contains("toggleList0 and") && f.Contains("toggleList1 cover each other"));
        Assert.Contains(found, f => f.Contains("desc_"));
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
