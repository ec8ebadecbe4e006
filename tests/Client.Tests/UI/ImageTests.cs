using System.Numerics;
using Host;

namespace Client.Tests.UI;

public class ImageTests : WidgetStage
{
    private readonly Image image;

    public ImageTests() => image = Put<Image>(Canvas, 100, 50, "image");

    [Theory]
    [InlineData(-5, ImageNumber.eAliement_Type.Left, 0, "0")]
    [InlineData(120, ImageNumber.eAliement_Type.Right, -64, "1", "2", "0")]
    [InlineData(7, ImageNumber.eAliement_Type.Center, -10, "7")]
    public void A_number_stands_where_it_is_aligned(int value, ImageNumber.eAliement_Type alignment, float x, params string[] digits)
    {
        var number = Put<ImageNumber>(Canvas, 100, 30);
        for (int i = 0; i < 10; i++) number.imageFont_[i] = new Sprite("digit" + i, new(20, 30));
        (number.Number, number.Space, number.Aliement) = (1234, 2, alignment);
        number.Number = value;
        var shown = number.NumberImages.Where(static i => i.SceneObject.ActiveSelf).ToArray();
        Assert.Equal(digits, shown.Select(static i => i.Name));
        Assert.Equal(x, shown[0].Rect.AnchoredPosition.X);
    }

    [Fact]
    public void Grey_and_back_leaves_images_with_a_look_of_their_own()
    {
        GameStart.Define();
        var own = Put<Image>(image.SceneObject, 10, 10);
        own.Material = new Material("glow");
        var grey = image.SceneObject.AddComponent<uGrayScale>();
        grey.Init(isActive: false, isParents: false);
        Assert.Equal((1, 0), (image.Items[0].Grey, own.Items[0].Grey));
        grey.Init(isActive: true, isParents: false);
        Assert.Equal(0, image.Items[0].Grey);
    }

    [Theory]
    [InlineData(ParallelogramEx.Edge.Top, 10, 10, 0, 0, 0)]
    [InlineData(ParallelogramEx.Edge.Bottom, 10, 0, 0, 10, 0)]
    [InlineData(ParallelogramEx.Edge.Right, 10, 0, 0, 0, 10)]
    public void One_edge_is_pushed_aside(ParallelogramEx.Edge edge, float by, float upperLeftX, float upperLeftY, float lowerRightX, float lowerRightY)
    {
        var skewed = image.SceneObject.AddComponent<ParallelogramEx>();
        (skewed.edge_, skewed.value_) = (edge, by);
        var item = image.Items[0];
        Assert.Equal(new Vector2(-50 + upperLeftX, 25 + upperLeftY), Vector2.Transform(new(-50, 25), item.Place));
        Assert.Equal(new Vector2(50 + lowerRightX, -25 + lowerRightY), Vector2.Transform(new(50, -25), item.Place));
    }

    [Fact]
    public void A_gradient_runs_over_all_pieces_of_a_text()
    {
        var label = Put<QelText>(Canvas, 400, 30);
        label.text = "one <b>two</b> three";
        var gradient = label.SceneObject.AddComponent<GradientGraphic>();
        gradient.startEdge_ = GradientGraphic.Edge.Left;
        gradient.SetColor(Color.Black, Color.White);
        var items = label.Items.ToArray();
        Assert.Equal((Color.Black, Color.White), (items[0].Upper, items[^1].Lower));
        Assert.All(items.Zip(items.Skip(1)), static pair => Assert.Equal(pair.First.Lower.R, pair.Second.Upper.R, 0.01f));
    }

    [Fact]
    public void An_outline_is_made_of_rings_below_the_graphic()
    {
        image.SceneObject.AddComponent<QelOutline>();
        var items = image.Items.ToArray();
        Assert.Equal(11, items.Length);
        Assert.Equal(image.Rect.Rect, items[^1].Area);
        Assert.All(items[..4], i => Assert.Equal(1, Vector2.Distance(i.Area.Position, image.Rect.Rect.Position), 0.001f));
        Assert.All(items[4..10], i => Assert.Equal(2, Vector2.Distance(i.Area.Position, image.Rect.Rect.Position), 0.001f));
    }

    [Fact]
    public void Plays_all_images_in_a_second()
    {
        var film = image.SceneObject.AddComponent<SpriteAnimation>();
        (film.image_, film.sprites_) = (image, ["a", "b", "c", "d"]);
        film.PlayImage();
        Step(3, 0.1f);
        Assert.Equal("b", image.Sprite!.Name);
        film.StopImage(3);
        Step(5, 0.1f);
        Assert.Equal("d", image.Sprite.Name);
    }
}
