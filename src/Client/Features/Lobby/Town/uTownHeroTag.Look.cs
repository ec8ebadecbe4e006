using Host;
using static Kit;

[Template("uis/kor/lobby/town_herotag")]
public partial class uTownHeroTag : ILook
{
    private const float Star = 18, Left = 52;

    Box ILook.Look()
    {
        SceneObject.AddComponent<Button>().OnClick.Bind(this, nameof(OnShowInfo));
        var plate = Theme.Paint(SceneObject, "panel/pill");
        (plate.Color, plate.RaycastTarget) = (Color.White, true);
        fxPos_ = Node("effect", Alignment.MiddleCenter, 0, 0, 10, 10).Transform;
        battleTypeParent_ = Node("class", Alignment.UpperLeft, 12, -10, 30, 30);
        battleType_ = Looks.Icon(battleTypeParent_, "icon", null);
        battleType_.Rect.Fill();
        level_ = Write("level", TextRole.Value, 18, Alignment.MiddleCenter);
        level_.Put(SceneObject, Alignment.LowerLeft, 6, 11, 42, 22);
        name_ = Write("name", TextRole.Label, 18, Alignment.MiddleLeft);
        name_.Put(SceneObject, Alignment.UpperLeft, Left, -8, 134, 22);
        title_ = Write("title", TextRole.Note, 14, Alignment.MiddleLeft);
        title_.Put(SceneObject, Alignment.UpperLeft, Left, -28, 206, 18);
        (title_.Wraps, title_.MinSize) = (false, 11);
        battlePoint_ = Write("power", TextRole.Value, 17, Alignment.MiddleRight);
        battlePoint_.Put(SceneObject, Alignment.UpperRight, -14, -8, 66, 22);
        battlePoint_.Color = Theme.Gold;

        star_ = new SceneObject("stars", SceneObject, ui: true).AddComponent<Image>();
        star_.Put(SceneObject, Alignment.LowerLeft, Left - 2, 7, 0, Star);
        star_.Rect.Pivot = new(0, 0);
        (star_.Sprite, star_.Type, star_.RaycastTarget) = (new Sprite("panel/star", new(Star)), ImageType.Tiled, false);
        (transcendStarGrid_, transcendStarObj_) = Row("violet_star");
        (limitTranscendStarGrid_, limitTranscendStarObj_) = Row("red_star");
        return PlaceOf(SceneObject).Width(270).Height(82);
    }

    private (uGrid, SceneObject) Row(string star)
    {
        var row = new SceneObject(star, SceneObject, ui: true).AddComponent<uGrid>();
        const float Step = 15;
        row.Put(SceneObject, Alignment.LowerRight, -12, 7, 6 * Step, Star);
        row.CellSize = new(Step);
        row.Limit = GridLimit.Rows;
        row.LimitCount = 1;
        row.ChildAlignment = Alignment.MiddleRight;
        var first = Looks.Icon(row.SceneObject, "star", "icons/tier/" + star).SceneObject;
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
