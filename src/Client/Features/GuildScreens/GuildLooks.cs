using Host;
using static Kit;

/// <summary>What many of the guild's screens are made of.</summary>
internal static class GuildLooks
{
    /// <summary>The room inside the window's sheet, and beside the menu of the members.</summary>
    public const float PageWidth = 1192, MemberListWidth = SheetWidth - 2 * SheetPad;

    private const float PageHeight = 570, TabsHeight = 54, SheetWidth = 900, SheetPad = 18;
    private const string Somebody = "figure", Veil = "veil";

    private static readonly Color[] roles = [Color.Hex("F2A32C"), Color.Hex("2BA0B4"), Color.Hex("5F6FD8")];

    /// <summary>Lists take the width of their lines from the size that their panel is made with.</summary>
    public static Box WholePage(this Box panel) => panel.Width(PageWidth).Height(PageHeight);

    public static Box BelowTabs(this Box panel, float width = PageWidth) => panel.Width(width).Height(PageHeight - TabsHeight);

    /// <summary>A sheet before the open hall, whose people are seen at its left.</summary>
    public static Box BesidePeople(params ReadOnlySpan<Box?> content) =>
        Row(Space(), Column(content).On("window").Pad(SheetPad).Width(SheetWidth));

    /// <summary>The holder of a <see cref="uGuildEmblem"/>.</summary>
    public static Box Emblem(out Transform emblemTransform, float size) => new Box("emblem").Size(size).As(out emblemTransform);

    /// <summary>A value below its name.</summary>
    public static Box Figure(Words name, Box value) => Column(Note(name), value).Flush().Left();

    public static Box Stock(Words name, Box icon, Box amount) => Row(icon, Figure(name, amount)).On("card").Pad(10, 4);

    /// <summary>Who leads the guild is known by the coloured edge of his line.</summary>
    public static void ShowRole(this Image edge, int role)
    {
        if (edge.ShowIf(role >= 1 && role <= roles.Length)) edge.Color = roles[role - 1];
    }

    /// <summary>Lies over a control that can't be used now; presses go through.</summary>
    public static Box Veiled(this Box control, out SceneObject veil)
    {
        var cover = new Box("veil").On("card").Tint(Theme.Ink with { A = 0.55f }).As(out veil).Hidden();
        cover.Element.GetComponent<Image>()!.RaycastTarget = false;
        return control.Covered(cover);
    }

    /// <summary>Makes a plate one of several, of which the chosen one is framed.</summary>
    /// <param name="sign">Lies over the chosen one, where a frame alone is hard to find.</param>
    public static Box Choice(this Box plate, out Toggle toggle, Action<bool> changed, Box? sign = null)
    {
        var chosen = new Box("chosen").On("selected").As(out Image mark);
        if (sign is not null) chosen.Over(sign);
        plate.Covered(chosen).As(out Image ground).As(out toggle).OnChange(changed);
        if (sign is null) mark.Transform.SetAsFirstSibling();
        ground.RaycastTarget = true;
        mark.RaycastTarget = false;
        toggle.TargetGraphic = ground;
        toggle.Mark = mark;
        return plate;
    }

    /// <summary>Says beside a lock why a tile is closed.</summary>
    public static Box Band(Box sign, Box words) => Row(sign, words.Sized(Letters.Small).Tint(Theme.Gold)).Tight().Center();

    /// <summary>The way into one of the guild's contents: who waits there, its name and state, and a lock while it is closed.</summary>
    /// <param name="scene">A place and who stands there, as "meadow_tea/MODEL".</param>
    public static Box ContentTile(string scene, Box icon, Box name, Box state, Box closed, Action click) =>
        ContentTile(out _, scene, icon, name, state, closed, click);

    public static Box ContentTile(out Image picture, string scene, Box icon, Box name, Box state, Box closed, Action click)
    {
        var tile = Column(
                Space(),
                Column(Row(icon, name).Tight().Center(), state.Aligned(Alignment.UpperCenter), closed).Tight().On("glass").Pad(8, 6)
            )
            .Tight()
            .On("card")
            .Pad(8)
            .Before(out picture)
            .Grow()
            .As(out Image ground)
            .As(out Button button)
            .OnClick(click);
        new SceneObject(Somebody, picture.SceneObject, ui: true).AddComponent<Image>();
        (ground.RaycastTarget, button.TargetGraphic) = (true, ground);
        tile.Element.AddComponent<UIPressEvent_ChageScale>();
        var veil = new SceneObject(Veil, picture.SceneObject, ui: true);
        veil.Rect.Fill();
        (veil.AddComponent<Image>().Color, veil.GetComponent<Image>()!.RaycastTarget) = (Theme.Ink with { A = 0.24f }, false);
        ShowScene(picture, scene);
        closed.Element.AddComponent<ClosedTile>().picture = picture;
        return tile;
    }

    /// <summary>Changes the scene on a tile: whoever waits there stands from head to foot, however narrow the tile is.</summary>
    public static void ShowScene(Image picture, string scene)
    {
        string[] parts = scene.Split('/');
        // Above the words there is room for head and chest of somebody, but for the whole of a boss.
        const float Tall = 232, Over = 20, Boss = 138;
        bool isBoss = parts[1].Contains("_boss_", StringComparison.Ordinal);
        Looks.ShowPlace(picture, parts[0], Looks.Undimmed);
        var figure = picture.Transform.Find(Somebody)!.SceneObject;
        if (isBoss) figure.Rect.Hold(Alignment.UpperCenter, 0, 0, Boss, Boss);
        else figure.Rect.Hold(Alignment.UpperCenter, 0, Over, Tall * 352 / 512, Tall);
        Looks.Show(figure.GetComponent<Image>()!, isBoss ? PictureKinds.Whole.Of(parts[1]) : PictureKinds.Standing.Of(parts[1]));
    }

    internal static void Darken(Image picture, bool isClosed) => picture.Transform.Find(Veil)!.SceneObject.SetActive(isClosed);
}

/// <summary>On the words that say why a tile is closed: while they are seen, its picture is dark.</summary>
public class ClosedTile : Component
{
    [Set] internal Image? picture;

    protected override void OnEnabled() => Darken(true);

    protected override void OnDisabled() => Darken(false);

    private void Darken(bool isClosed)
    {
        if (picture != null) GuildLooks.Darken(picture!, isClosed);
    }
}
