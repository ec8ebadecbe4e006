using System.Numerics;
using Host;
using Qel.Shared;

/// <summary>On a wide screen a page ends where it would on others. Beside it somebody stands at his place, which is seen sharp and in its
/// own light across the screen, with something that belongs to him.</summary>
public class FigureBesidePage : PageBackdrop, ISizeChanged
{
    private const float UsualWidth = 1280, LeastSpare = 280, Feet = -262, Tall = 1.9f, Distance = 6.4f, Eye = 1.25f;
    /// <summary>How far he makes room for a thing, for the cards of a page and for what a record tells.</summary>
    private const float BesideThing = 44, BesidePage = 14, BesidePlate = 130;
    private const float ThingSize = 0.64f, ThingSpot = 1.5f, WorkerSize = 1.19f, Front = 180;

    /// <summary>Right before his feet.</summary>
    private static readonly Vector3 thingAt = new(0.62f, 0, -0.32f);

    private static readonly TableIndex<UnitSkinTable, Dictionary<string, int>> skins = UnitSkinTable.table_.Index(static rows =>
        rows.GroupBy(static row => row.Model).ToDictionary(static same => same.Key, static same => same.First().Index));

    [Set] private SceneObject content_;
    [Set] private string where_, who_, thing_;
    private SceneObject? thing, worker;
    private RecordSide? side;
    private int skin;

    /// <returns>The look that a hero with that model has; 0 for somebody who is no hero.</returns>
    internal static int SkinOf(string model) => skins.Value.GetValueOrDefault(model);

    /// <param name="content">Of the page.</param>
    /// <param name="who">The name of a model.</param>
    /// <param name="thing">A prop that stands beside him; none if it is empty.</param>
    internal static void Behind(SceneObject content, string where, string who, string thing)
    {
        var behind = Box.Backdrop("neighbour");
        behind.AddComponent<Image>().Color = Color.Clear;
        var neighbour = behind.AddComponent<FigureBesidePage>();
        neighbour.content_ = content;
        neighbour.where_ = where;
        neighbour.who_ = who;
        neighbour.thing_ = thing;
    }

    /// <summary>The hero of a record stands there himself, and what it says of him beside him.</summary>
    internal void Take(RecordSide record, int hero)
    {
        (side, skin) = (record, hero);
        Arrange();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Arrange();
    }

    void ISizeChanged.OnSizeChanged() => Arrange();

    private void Arrange()
    {
        float screen = SceneObject.Rect.Rect.Width;
        if (screen <= 0 || content_.GetComponentInParent<PopIn>(includeInactive: true) is not { } page) return;
        float paper = page.SceneObject.Rect.Rect.Width, spare = paper - UsualWidth;
        bool isWide = spare >= LeastSpare;
        float aside = side == null ? 0 : side.StandApart(isWide, spare);
        var layout = page.GetComponent<LayoutGroup>()!;
        layout.Padding = layout.Padding with { Right = Kit.PageEdge + (isWide ? spare + aside : 0) };
        // What else lies behind the page would hide the place.
        foreach (var o in Transform.Parent!.Children)
            if (o != Transform && (o.GetComponent<Image>() is BlurredBackground or CoverImage || o.GetComponent<RoomBackdrop>() != null))
                o.SceneObject.SetActive(!isWide);
        if (!isWide) return;
        float over = side != null ? BesidePlate : thing_.Length > 0 ? BesideThing : -BesidePage;
        float middle = (UsualWidth - Kit.PageEdge - aside) / 2 - over;
        Leave(new(middle, Feet), new(2, Tall), Distance, Eye);
        int shown = skin > 0 ? skin : SkinOf(who_);
        ShowPeople(where_, shown > 0 ? [shown] : []);
        if (thing == null && thing_.Length > 0) thing = Stand("prop/" + thing_, thingAt, ThingSize);
        // Some who work in the town are no heroes of any player.
        if (shown > 0 || worker != null) return;
        worker = Stand("unit/" + who_, default, WorkerSize);
        worker.Transform.LocalAngles = new(0, Front, 0);
        worker.AddComponent<Animator>().Play("idle");
    }

    private SceneObject Stand(string model, Vector3 at, float size)
    {
        var body = new SceneObject("thing", Stage) { Layer = (int)eLayer.Enemy };
        var shown = body.AddComponent<ModelRenderer>();
        (shown.Model, shown.Spot) = (model, ThingSpot * size);
        (body.Transform.LocalPosition, body.Transform.LocalScale) = (at, new(size));
        return body;
    }
}
