using System.Numerics;
using Host.Desktop.Graphics;
using Raylib_cs;

namespace Host.Desktop.Bodies;

/// <summary>Runs the screen passes over what has been drawn so far.</summary>
internal sealed class PassPainter
{
    // Frames after which a picture is no longer the one that was asked for, and how often a picture may be halved.
    private const int Stale = 2, MostHalvings = 5;

    private readonly ShaderProgram?[] programs = new ShaderProgram?[Enum.GetValues<PassKind>().Length];
    private readonly Target?[] copies = new Target?[MostHalvings + 1];
    private readonly Dictionary<ScreenPass, (Target Picture, int AskedIn)> stills = new(ReferenceEqualityComparer.Instance);

    public static bool Any(PassLayer layer)
    {
        foreach (var pass in ScreenPass.Running)
            if (pass.Layer == layer && pass.Amount > 0) return true;
        return false;
    }

    /// <summary>A pass has asked for the picture of this frame, so it must be drawn.</summary>
    public static bool WantsThisFrame()
    {
        foreach (var pass in ScreenPass.Running)
            if (pass.AskedIn == Clock.Frame) return true;
        return false;
    }

    /// <summary>Whether a curtain opens or closes.</summary>
    public static bool IsMoving()
    {
        foreach (var pass in ScreenPass.Running)
            if (pass is { Layer: PassLayer.Everything, Amount: > 0 and < 1 }) return true;
        return false;
    }

    /// <summary>Whether nothing that is drawn before this layer can be seen.</summary>
    public bool Hides(PassLayer layer)
    {
        foreach (var pass in ScreenPass.Running)
        {
            if (pass.Layer != layer || pass.Amount < 1 || pass.Colour.A < 1) continue;
            if (pass.Kind == PassKind.Fill || pass is { Kind: PassKind.Still, Detail: { X: 0, Y: 0 } } && PictureOf(pass) is not null) return true;
        }
        return false;
    }

    /// <summary>Into the framebuffer that is bound. Passes that read the picture read the window's, so they don't belong to the field.</summary>
    public void Draw(PassLayer layer)
    {
        foreach (var pass in ScreenPass.Running)
        {
            if (pass.Layer != layer) continue;
            if (pass.Kind is PassKind.Still or PassKind.Wipe) Take(pass);
            if (pass.Amount > 0 && SourceOf(pass) is { } source) Draw(pass, source);
        }
    }

    /// <summary>Gives back the pictures of passes that have ended.</summary>
    public void Tidy()
    {
        foreach (var (pass, still) in stills)
        {
            if (pass != null && pass.IsActiveAndEnabled) continue;
            still.Picture.Free();
            stills.Remove(pass!);
        }
    }

    private Target? PictureOf(ScreenPass pass) => stills.TryGetValue(pass, out var still) && still.AskedIn == pass.AskedIn ? still.Picture : null;

    private static int HalvingsOf(ScreenPass pass) => Math.Clamp(pass.Halvings, 0, MostHalvings);

    private uint? SourceOf(ScreenPass pass) => pass.Kind switch
    {
        PassKind.Fill or PassKind.Circle or PassKind.Edge or PassKind.Rain => 0,
        PassKind.Still or PassKind.Wipe => PictureOf(pass)?.Texture,
        _ => Gl.CanBlit ? Copy(pass.Kind == PassKind.Blur ? HalvingsOf(pass) : 0).Texture : null,
    };

    private void Take(ScreenPass pass)
    {
        if (!Gl.CanBlit || pass.AskedIn < 0 || Clock.Frame - pass.AskedIn > Stale || PictureOf(pass) is not null) return;
        if (stills.Remove(pass, out var old)) old.Picture.Free();
        int halvings = pass.Kind == PassKind.Still && pass.Detail.Z > 0 ? HalvingsOf(pass) : 0;
        stills[pass] = (Copy(halvings), pass.AskedIn);
        copies[halvings] = null;
    }

    // The window's picture, halved so often. Each halving averages four pixels, so nothing is skipped.
    private Target Copy(int halvings)
    {
        Rlgl.DrawRenderBatchActive();
        var (from, width, height) = (0u, Screen.Width, Screen.Height);
        for (int i = Math.Min(halvings, 1); i <= halvings; i++)
        {
            var (w, h) = (Math.Max(1, Screen.Width >> i), Math.Max(1, Screen.Height >> i));
            if (copies[i] is not { } to || to.Width != w || to.Height != h)
            {
                copies[i]?.Free();
                copies[i] = to = new Target(w, h);
            }
            Gl.Copy(from, width, height, to.Framebuffer, w, h);
            (from, width, height) = (to.Framebuffer, w, h);
        }
        Gl.Bind(0);
        return copies[halvings]!;
    }

    private void Draw(ScreenPass pass, uint source)
    {
        var program = programs[(int)pass.Kind] ??= new("backdrop.vert", "pass.frag", pass.Kind.ToString());
        if (!program.Works) return;
        Rlgl.DrawRenderBatchActive();
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        program.Use();
        program.Set("picture", 0);
        program.Set("colour", new Vector4(pass.Colour.R, pass.Colour.G, pass.Colour.B, pass.Colour.A));
        program.Set("detail", pass.Detail);
        program.Set("amount", MathF.Min(pass.Amount, 1));
        program.Set("aspect", Screen.Width / (float)Screen.Height);
        FullScreen.Draw(source);
        Rlgl.EnableBackfaceCulling();
    }
}
