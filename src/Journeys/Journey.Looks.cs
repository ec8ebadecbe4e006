/*
 * Proves that a named effect can be seen. Prove takes a finder from looks, which searches the
 * running scene and answers with a Look: the area to compare and a LeaveOut that removes the
 * effect and returns the action to bring it back. Screenshot gets both and counts the pixels that
 * differ, and too few fail the order. Finders are asked anew at each step, because an effect can
 * end between two frames.
 */
using System.Collections;
using System.Numerics;
using System.Runtime.CompilerServices;
using Host;
using Host.Desktop;
using Rendering;
using static Host.Desktop.ScriptOrders;

namespace Journeys;

/// <summary>Shows that a player sees an effect: the window draws the same frame with and without it.</summary>
public sealed partial class Journey
{
    private const float LookPatience = 120;

    /// <summary>As many pixels as a few petals have, or the holes in a small monster that dissolves. A frame drawn twice differs in none.</summary>
    private const int Noticeable = 200;

    /// <summary>
    /// Each finder answers null while no clear example is there. The thresholds pass over effects
    /// that are too weak to show, or in "dissolve" nearly begun or nearly over.
    /// </summary>
    private static readonly Dictionary<string, Func<Look?>> looks = new()
    {
        ["flash"] = static () => OfBody("flash", static body => body.GetNumber("flash") > .1f),
        ["rim"] = static () => OfBody("rim", static body => body.GetNumber("rim") > 3.5f && body.GetComponentInParent<RimUpdater>() is { Enabled: true }),
        ["dissolve"] = static () => OfBody("dissolve", static body => body.GetNumber("dissolve") is > .35f and < .6f),
        ["faint"] = static () => OfBody("fade", static body => body.GetNumber("fade") < .6f, "prop/"),
        ["ring"] = static () => OfEffect("gridring"),
        ["weather"] = static () => OfEffect("weather/", isEverywhere: true),
        ["chain"] = static () => OfChain(),
        ["dark"] = static () => OfPass(static pass => pass.Layer == PassLayer.Field),
        ["warning"] = static () => OfPass(static pass => pass is ScreenWarning),
        ["blur"] = static () => OfPass(static pass => pass is ScreenBlur),
        ["frozen"] = static () => OfItem(static (in DrawItem item) => item is { Kind: DrawKind.Blur, Fill: 1, Upper.A: 1 }, static (ref DrawItem item) => item.Upper = default),
        ["fade"] = static () => OfPass(static pass => pass is ScreenFadeUpdator or ScreenFadeInOut && pass.Amount < .8f),
        ["clipped"] = static () => OfItem(IsCutOff, static (ref DrawItem item) => item.Clip = new(0, 0, Canvas.PictureSize.X, Canvas.PictureSize.Y)),
        ["quality"] = static () => new(Everywhere, LowerQuality),
    };

    /// <param name="Place">In pixels of the window.</param>
    /// <param name="LeaveOut">Answers with how to bring it back.</param>
    private sealed record Look(Area Place, Func<Action> LeaveOut);

    /// <summary>
    /// Func and Action can't take a parameter by in or ref. The ref lets an Omission change the
    /// item where it lies.
    /// </summary>
    private delegate bool Wanted(in DrawItem item);
    private delegate void Omission(ref DrawItem item);

    private static Area Everywhere => new(0, 0, Screen.Width, Screen.Height);

    private IEnumerable Prove(string name)
    {
        var find = looks[name];
        // Without a window nothing is drawn to compare, so the order only waits until the effect
        // is found.
        string? file = Window.IsOpen ? PictureFile(name) : null;
        // The frame that is drawn comes after the one in which it was found, and may end it.
        do
        {
            yield return Until(() => find() is not null, "Nothing looks like that", LookPatience);
            // The search runs again when the picture is made. If the effect has ended by then,
            // nothing is left out, and the loop's condition decides whether to try again.
            if (file is not null) Screenshot.AskWithout(file, () => find() is { } look ? (look.Place, look.LeaveOut()) : (Everywhere, static () => { }));
            yield return null;
        }
        while (find() is null);
        if (file is null) yield break;
        Console.WriteLine($"{name}: {Screenshot.Difference} pixels look different without it.");
        if (Screenshot.Difference < Noticeable) throw new ScriptException($"Only {Screenshot.Difference} pixels look different without it.");
    }

    /// <summary>
    /// The first body that fits is taken. Its kind is the start of the model's path, and HasNumber
    /// is asked before isClear reads the value.
    /// </summary>
    private static Look? OfBody(string value, Func<ModelRenderer, bool> isClear, string kind = "unit/")
    {
        foreach (var body in Renderer.All.OfType<ModelRenderer>())
        {
            if (!body.Model.StartsWith(kind, StringComparison.Ordinal) || !body.HasNumber(value) || !isClear(body)) continue;
            // The square's half side before scaling: .8 for a unit, 2 for other kinds. A body too
            // near the edge is passed over for the next.
            if (Around(body.Transform, kind == "unit/" ? .8f : 2) is not { } place) continue;
            return new(place, () =>
            {
                // Read only when the effect is left out, so exactly the value of that moment comes
                // back.
                float strength = body.GetNumber(value);
                body.ClearNumber(value);
                return () => body.SetNumber(value, strength);
            });
        }
        return null;
    }

    private static Look? OfEffect(string path, bool isEverywhere = false)
    {
        foreach (var effect in Effect.Visible)
        {
            if (!effect.Playing || !effect.Path.Contains(path, StringComparison.OrdinalIgnoreCase)) continue;
            // Weather has no place of its own, so the whole window is compared.
            if ((isEverywhere ? Everywhere : Around(effect.Transform, .8f)) is not { } place) continue;
            return new(place, () =>
            {
                var shade = effect.Shade;
                effect.Shade = default;
                return () => effect.Shade = shade;
            });
        }
        return null;
    }

    private static Look? OfChain()
    {
        foreach (var line in LineRenderer.Visible)
        {
            if (line.Points.Count < 2 || line.GetComponent<ChainEffect>() is not { IsRun: false } || Camera.Main is not { } camera) continue;
            // Only the two ends count. Ends at (100, 300) and (240, 260) span 100 to 240 and 260
            // to 300; the negative inset widens that by 10 on each side.
            Vector3 a = camera.WorldToScreen(line.Points[0]), b = camera.WorldToScreen(line.Points[^1]);
            return new(Area.Corners(MathF.Min(a.X, b.X), MathF.Min(a.Y, b.Y), MathF.Max(a.X, b.X), MathF.Max(a.Y, b.Y)).Inset(-10), () =>
            {
                var tint = line.Tint;
                line.Tint = default;
                return () => line.Tint = tint;
            });
        }
        return null;
    }

    private static Look? OfPass(Func<ScreenPass, bool> isWanted)
    {
        foreach (var pass in ScreenPass.Running)
        {
            // Together with the limit in "fade", this finds a fade only from .5 up to below .8.
            if (pass.Amount < .5f || !isWanted(pass)) continue;
            return new(Everywhere, () =>
            {
                float amount = pass.Amount;
                pass.Amount = 0;
                return () => pass.Amount = amount;
            });
        }
        return null;
    }

    /// <summary>Changes what the window is about to draw: the elements themselves know nothing of it.</summary>
    private static Look? OfItem(Wanted isWanted, Omission leaveOut)
    {
        var items = Canvas.Picture.Sorted();
        for (int i = 0; i < items.Length; i++)
        {
            if (!isWanted(items[i])) continue;
            // The index is kept because a lambda can't capture a reference to the item.
            int place = i;
            return new(Everywhere, () =>
            {
                // Makes the read-only reference writable, so the change reaches the picture
                // itself. Both lambdas look the item up by its index, so the picture's order must
                // stay the same until it is restored.
                ref var item = ref Unsafe.AsRef(in Canvas.Picture.Sorted()[place]);
                var before = item;
                leaveOut(ref item);
                return () => Unsafe.AsRef(in Canvas.Picture.Sorted()[place]) = before;
            });
        }
        return null;
    }

    /// <summary>An effect that would shine over the upper or lower edge of its list.</summary>
    private static bool IsCutOff(in DrawItem item)
    {
        const float Reach = 50;
        if (item is not { Kind: DrawKind.Effect, Effect: { Playing: true } effect }) return false;
        float height = effect.Transform.Position.Y;
        // The effect's own height must lie inside the clip, with an edge less than 50 away. In a
        // clip from 100 to 400, 370 counts, while 250 is too far in and 420 is outside.
        return height < item.Clip.Top && height > item.Clip.Y && (height + Reach > item.Clip.Top || height - Reach < item.Clip.Y);
    }

    private static Action LowerQuality()
    {
        var detail = Hardware.Detail;
        // One step down changes the whole picture, hence Everywhere as its place.
        Hardware.Detail = detail - 1;
        return () => Hardware.Detail = detail;
    }

    /// <summary>A square over whoever stands there, unless he is at the picture's edge.</summary>
    private static Area? Around(Transform feet, float reach)
    {
        if (Camera.Main is not { } camera) return null;
        reach *= feet.WorldScale.Y;
        var middle = feet.Position + new Vector3(0, reach, 0);
        // The second point lies one reach higher along the camera's own up, so the distance on the
        // screen gives the size in pixels at that depth.
        Vector3 at = camera.WorldToScreen(middle), above = camera.WorldToScreen(middle + camera.Transform.Up * reach);
        float pixels = above.Y - at.Y;
        // A point behind the camera, or within a sixth of the window's height from an edge, gives
        // null. With the middle at (500, 400) and 60 pixels of reach, the square starts at (440,
        // 340) and is 120 wide.
        return at.Z > 0 && Everywhere.Inset(Screen.Height / 6f).Contains(new(at.X, at.Y)) ? new(at.X - pixels, at.Y - pixels, 2 * pixels, 2 * pixels) : null;
    }
}
