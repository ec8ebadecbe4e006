using System.Collections;
using Host;
using Host.Desktop;
using Rendering;

namespace Journeys.Features;

internal sealed class Battlefields : JourneyFeature
{
    private const float Patience = 120;

    private static readonly Dictionary<string, Func<bool>> looks = new()
    {
        ["flash"] = static () => AnyUnit(static body => body.GetNumber("flash") > .4f),
        ["rim"] = static () => AnyUnit(static body => body.GetNumber("rim") > 0),
        ["stealth"] = static () => AnyUnit(static body => body.GetNumber("fade", 1) < .7f),
        ["dissolve"] = static () => AnyUnit(static body => body.GetNumber("dissolve") is > .35f and < .6f),
        ["dark"] = static () => RenderManager.IsCameraFilterOn(),
        ["chain"] = static () => Renderer.All.OfType<LineRenderer>().Any(static line => line.Points.Count > 1 && line.GetComponent<ChainEffect>() is { IsRun: false }),
        ["warning"] = static () => CameraManager.instance!.ScreenWarning is { Enabled: true, Alpha: > .5f },
    };

    public override void AddOrders(InputScript script, Installation game)
    {
        script.Add("weather", words => Until<Effect>(effect => effect.Playing && effect.Path == "weather/" + words[0], "That isn't the weather."));
        script.Add("faint", words => Until<ModelRenderer>(thing => Is(thing, words[0]) && thing.GetNumber("fade", 1) < .6f, "It hides nobody."));
        script.Add("risen", words => Until<ModelRenderer>(thing => Is(thing, words[0]) && thing.Transform.Position.Y > 0, "It stays in the ground."));
        script.Add("thrown", static _ => UntilBody(static body => body.Limp > 0.9f, "Nobody is thrown."));
        script.Add("afterimage", static _ => UntilBody(Trails, "Nobody leaves an after-image."));
        script.Add("shows", static words => ScriptOrders.Until(looks[words[0]], "Nothing looks like that.", Patience));
        script.Add("music", words => ScriptOrders.Until(() => BGMClipPlayer.instance!.Piece == (words[0] == "none" ? "" : words[0]), "That music isn't playing.", 10));
        script.Add("quality", words => Once(() => RenderManager.ApplyQuality(Enum.Parse<QualityLevel>(words[0], ignoreCase: true), force: true)));
        script.Add("view", words => Once(() => DungeonCameraManager.instance!.SetView((eCameraViewType)InputScript.Number(words[0]) - 1)));
    }

    private static bool AnyUnit(Func<ModelRenderer, bool> wanted) => Renderer.All.OfType<ModelRenderer>().Any(body => body.Model.StartsWith("unit/", StringComparison.Ordinal) && wanted(body));

    private static bool Trails(ModelRenderer body) => body.Ghosts is [var oldest, _, ..] && (oldest.Place - body.Transform.Position).Length() > 2;

    private static bool Is(ModelRenderer thing, string name) => thing.Model.StartsWith("prop/" + name, StringComparison.Ordinal);

    private static IEnumerable Until<T>(Func<T, bool> wanted, string failure) where T : Component =>
        ScriptOrders.Until(() => Scenes.Active.Roots.SelectMany(static root => root.GetComponentsInChildren<T>()).Any(wanted), failure, Patience);

    private static IEnumerable UntilBody(Func<ModelRenderer, bool> wanted, string failure) =>
        ScriptOrders.Until(() => Renderer.All.OfType<ModelRenderer>().Any(wanted), failure, Patience);

    private static IEnumerable Once(Action act)
    {
        act();
        yield break;
    }
}
