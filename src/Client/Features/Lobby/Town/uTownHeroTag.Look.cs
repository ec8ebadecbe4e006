using Host;
using static Kit;

[Template("uis/kor/lobby/town_herotag")]
public partial class uTownHeroTag : ILook
{
    /// <summary>What answers a touch; the plate goes on to the right, below the button that stands beside the tag.</summary>
    internal const float Width = 270, Height = 78;

    private const float Star = 18, Left = 54, Aside = 52;

    Box ILook.Look()
    {
        SceneObject.AddComponent<Button>().OnClick.Bind(this, nameof(OnShowInfo));
        Theme.Paint(SceneObject, "panel/card").Color = Color.Clear;
        Looks.Plate(SceneObject, "plate", "pill").Fill(SceneObject, 0, 0, -Aside, 0);
        fxPos_ = Node("effect", Alignment.MiddleCenter, 0, 0, 10, 10).Transform;
        battleTypeParent_ = Node("class", Alignment.UpperLeft, 11, -8, 34, 34);
        battleType_ = Looks.Icon(battleTypeParent_, "icon", null);
        battleType_.Rect.Fill();
        level_ = Write("level", TextRole.Value, 18, Alignment.MiddleCenter);
        level_.Put(SceneObject, Alignment.LowerLeft, 6, 9, 44, 22);
        name_ = Write("name", TextRole.Label, 18, Alignment.MiddleLeft);
        name_.Put(SceneObject, Alignment.UpperLeft, Left, -8, 142, 22);
        title_ = Write("title", TextRole.Note, 14, Alignment.MiddleLeft);
        title_.Put(SceneObject, Alignment.UpperLeft, Left, -29, 190, 18);
        (title_.Wraps, title_.MinSize) = (false, 11);
        battlePoint_ = Write("power", TextRole.Value, 17, Alignment.MiddleRight);
        battlePoint_.Put(SceneObject, Alignment.UpperRight, -2, -8, 62, 22);
        battlePoint_.Color = Theme.Gold;

        star_ = new SceneObject("stars", SceneObject, ui: true).AddComponent<Image>();
        star_.Put(SceneObject, Alignment.LowerLeft, Left - 2, 7, 0, Star);
        star_.Rect.Pivot = new(0, 0);
        (star_.Sprite, star_.Type, star_.RaycastTarget) = (new Sprite("panel/star", new(Star)), ImageType.Tiled, false);
        (transcendStarGrid_, transcendStarObj_) = Row("violet");
        (limitTranscendStarGrid_, limitTranscendStarObj_) = Row("red");
        return PlaceOf(SceneObject).Width(Width).Height(Height);
    }

    private (uGrid, SceneObject) Row(string star)
    {
        var row = new SceneObject(star, SceneObject, ui: true).AddComponent<uGrid>();
        // Over the golden ones, as on his cards.
        row.Put(SceneObject, Alignment.LowerLeft, Left - 2, 7 + Star / 2, 6 * Star, Star);
        row.CellSize = new(Star);
        row.Limit = GridLimit.Rows;
        row.LimitCount = 1;
        row.ChildAlignment = Alignment.MiddleLeft;
        var first = Looks.Icon(row.SceneObject, "star", "panel/star-" + star).SceneObject;
        first.SetActive(false);
        return (row, first);
    }

    private QelText Write(string name, TextRole role, float size, Alignment alignment) =>
        Looks.Write(new SceneObject(name, SceneObject, ui: true).AddComponent<QelText>(), role, size, alignment);

    private SceneObject Node(string name, Alignment hold, float x, float y, float width, float height)
    {
        var place = new SceneObject(name, SceneObject, ui: true);
        place.Put(SceneObject, hold, x, y, width, height);
        return place;
    }
}
