using Client.Tests.Popups;
using Host;
using Qel.Helpers;
using static Kit;

namespace Client.Tests.UI;

public class KitTests : SampleWorld
{
    private sealed class Line : Component, ILook
    {
        Box ILook.Look() => Strip(Picture("cup")).Height(70);
    }

    private sealed class Sheet : Component, ILook
    {
        [Ui] public SceneObject first = null!, second = null!, later = null!;
        [Ui] public QelText name = null!;
        [Ui] public InfiniteScroll<Line> list = null!;
        [Ui] public PriceTag price = null!;
        [Ui] public Countdown left = null!;
        public int Chosen;

        Box ILook.Look() => Popup(PopupSize.Wide, null, null,
            Row(Panel(Label(out name)).As(out first), Button(null, 1040).OnClick(OnChoose, 7).Grow().As(out second)),
            Row(CostButton(out price, () => Chosen = -1, 1040), TimeLeft(out left)),
            Layers(Panel(), ListOf(out list).As(out later).Hidden()));

        private void OnChoose(int number) => Chosen = number;
    }

    private sealed class Careless : Component, ILook
    {
        [Ui] public QelText forgotten = null!;
        public QelText? unmarked;

        Box ILook.Look() => Label(out unmarked);
    }

    private static Sheet Make()
    {
        var window = new SceneObject("window", UIManager.instance!.SafeArea!.SceneObject, ui: true);
        window.AddComponent<UIBase>();
        var sheet = Templates.Get<Sheet>().Copy(window).GetComponent<Sheet>()!;
        Step(20);
        return sheet;
    }

    [Fact]
    public void Shares_of_a_row_ignore_their_content_and_close_the_gap_of_a_hidden_box()
    {
        var sheet = Make();
        float half = sheet.first.Rect.Width;
        sheet.name.text = new string('w', 200);
        Assert.Equal((half, half), (sheet.first.Rect.Width, sheet.second.Rect.Width));
        Assert.False(sheet.name.Overflows);
        sheet.second.SetActive(false);
        Assert.True(sheet.first.Rect.Width > 2 * half);
    }

    [Fact]
    public void Clicks_go_to_the_copy_and_a_hidden_list_knows_its_size()
    {
        var (other, sheet) = (Make(), Make());
        sheet.second.GetComponent<Button>()!.Click();
        other.price.GetComponent<Button>()!.Click();
        Assert.Equal((7, -1), (sheet.Chosen, other.Chosen));

        sheet.list.Setup(static (_, _) => { });
        var cell = sheet.list.scrollGrid!.CellSize;
        sheet.later.SetActive(true);
        Step();
        Assert.Equal((sheet.list.scrollRect!.Viewport.Width, 70), (cell.X, cell.Y));
        Assert.True(sheet.list.Items.Length * 78 > sheet.later.Rect.Height);
    }

    [Fact]
    public void A_price_follows_the_purse_and_a_countdown_ends_once()
    {
        var sheet = Make();
        var amount = sheet.price.GetComponentsInChildren<QelText>()[^1];
        sheet.price.Show(eResrouceType.Gold, 1_284_500);
        Assert.Equal(Theme.Cream, amount.Color);
        Qel.Logics.User.instance.ChangeResource(eResrouceType.Gold, -1, true);
        Assert.Equal(QelColor.notEnoughTextColor, amount.Color);

        int ends = 0;
        sheet.left.Until(TimeHelper.GetUtcNow().AddHours(1), () => ends++);
        Step(2);
        sheet.left.Until(TimeHelper.GetUtcNow(), () => ends += 10);
        Step(3);
        Assert.Equal((10, "00:00:00"), (ends, sheet.left.GetComponent<Text>()!.Content));
    }

    [Fact]
    public void Tags_that_a_player_typed_stay_letters_inside_a_text_with_tags()
    {
        const string Typed = "<size=90>me</size></b>";
        var name = Make().name;
        name.text = $"<b>{Typed.AsPlain()}</b>";
        Step();
        Assert.Contains(Canvas.Picture.Sorted().ToArray(), static item => item.Text?.Substring(item.TextStart, item.TextLength) == Typed);
    }

    [Fact]
    public void Fields_that_copies_would_lack_are_named()
    {
        Templates.Get<Careless>();
        Assert.Collection(Errors, static e => Assert.Contains("forgotten", e), static e => Assert.Contains("unmarked", e));
        Logged.Clear();
    }
}
