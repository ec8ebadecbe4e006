using System.Collections.Concurrent;
using System.Numerics;
using Art.Scenery;
using Art.Units;
using Host;
using Host.Desktop.Bodies;
using Host.Desktop.Pictures;

namespace Client.Tests.UI;

/// <summary>Whoever is at a place, painted or in the world behind a window, stands on its floor, and his face is seen.</summary>
internal static class PeopleCheck
{
    /// <summary>How deep soles may be in a floor, and what of a picture's edge faces keep free.</summary>
    private const float Sunk = 0.03f, Edge = 0.01f, AboveChin = 0.2f, Foot = 0.3f;

    private static readonly UnitStore units = new();
    private static readonly ConcurrentDictionary<string, Place> places = [];

    /// <summary>As the window measures those whom it draws.</summary>
    public static void Prepare() => ModelRenderer.Measure = static body => units.Get(body.Model).Model is var model ? (model.Clearance, model.Crown) : default;

    public static IEnumerable<string> Find(UIBase window) =>
        window.GetComponentsInChildren<Image>().SelectMany(static image => Find(image.Sprite?.Name ?? "")).Concat(FindBehind(window));

    /// <param name="name">Of a picture.</param>
    public static IEnumerable<string> Find(string name)
    {
        if (PictureKinds.Of(name) is not { } kind || kind is FigurePicture or ThingPicture) yield break;
        var (land, cast) = ScenePainter.Split(kind, name[(PictureKind.Folder.Length + kind.Name.Length + 1)..]);
        if (cast.Length == 0) yield break;
        var place = places.GetOrAdd(land, Places.Build);
        if (ScenePainter.Gather(kind, place, cast, units) is not { } people) yield break;
        foreach (var one in people.People)
        {
            string who = $"{one.Body.Model.Spec.Species ?? "somebody"} in {name}";
            if (FloorAt(place, one.Bones[0].W, one.Bones[2].W) - one.Lowest(bodyOnly: true) is > Sunk and var depth) yield return $"{who} is {depth:0.00} deep in the floor";
            var face = Vector4.Transform(FaceOf(one), people.Eye.ToClip);
            var at = new Vector2(face.X, face.Y) / face.W;
            if (MathF.Max(MathF.Abs(at.X), MathF.Abs(at.Y)) > 1 - Edge) yield return $"{who} has his face outside of the picture at {at}";
        }
    }

    /// <summary>The stones or the carpet on which somebody stands; blades of grass sway around him.</summary>
    private static float FloorAt(Place place, float x, float z) =>
        place.Pieces.Where(piece => piece.Kind == PieceKind.Ground && piece.Mesh.Low.X < x && piece.Mesh.High.X > x && piece.Mesh.Low.Z < z && piece.Mesh.High.Z > z)
            .SelectMany(static piece => piece.Mesh.Parts).SelectMany(static part => part.Vertices)
            .Where(corner => corner.Flag == 0 && MathF.Abs(corner.Position.X - x) < Foot && MathF.Abs(corner.Position.Z - z) < Foot)
            .Select(static corner => corner.Position.Y).DefaultIfEmpty(0).Max();

    private static Vector3 FaceOf(UnitView one)
    {
        int row = (int)Bone.Head * 3;
        var up = new Vector4(0, one.Body.Model.Spec.IsPerson ? AboveChin : 0, 0, 1);
        return new(Vector4.Dot(up, one.Bones[row]), Vector4.Dot(up, one.Bones[row + 1]), Vector4.Dot(up, one.Bones[row + 2]));
    }

    /// <summary>What lies before the faces of those in the world.</summary>
    private static IEnumerable<string> FindBehind(UIBase window)
    {
        // How tall somebody is who waits for a battle stands in his pack, and there is none.
        if (!window.GetComponentsInChildren<WindowBackdrop>().Any(static outlook => outlook is not (FigureBesidePage or BattleOutlook))) yield break;
        Screen.Resize(1280, 720);
        World.Step(0.02f);
        World.Step(0.02f);
        var sheets = window.GetComponentsInChildren<Image>().Where(static image => image.IsActiveAndEnabled && image.Color.A > 0.6f && image.Sprite?.Name.StartsWith("panel/", StringComparison.Ordinal) == true).ToList();
        foreach (var eye in SceneObject.FindAll<Camera>().Where(static camera => camera.Name == "eye" && camera.IsActiveAndEnabled))
        {
            foreach (var body in eye.Transform.Parent!.SceneObject.GetComponentsInChildren<ModelRenderer>())
            {
                if (body.Model.StartsWith("place/", StringComparison.Ordinal) || body.Model.StartsWith("prop/", StringComparison.Ordinal)) continue;
                var model = units.Get(body.Model).Model;
                float chin = model.Hover + model.Skeleton[Bone.Head].Y;
                foreach (float height in (float[])[chin * model.Spec.Size, model.Crown + model.Hover])
                {
                    var seen = eye.WorldToViewport(Vector3.Transform(new(0, height, 0), body.Transform.ToWorld));
                    var at = new Vector2(seen.X, seen.Y) * Canvas.PictureSize;
                    if (seen.X is < 0 or > 1 || seen.Y is < 0 or > 1) yield return $"{body.Model} has his head outside of the screen at {at}";
                    else if (sheets.Find(sheet => Canvas.SeenPart(sheet.Rect) is { } area && area.Contains(at)) is { } cover) yield return $"{body.Model}, whose head is at {at}, is behind {cover.Name}";
                }
            }
        }
    }
}
