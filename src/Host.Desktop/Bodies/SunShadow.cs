using System.Numerics;
using Host.Desktop.Graphics;
using Raylib_cs;

namespace Host.Desktop.Bodies;

/// <summary>The scenery as the sun sees it: what lies behind something else there lies in shadow.</summary>
internal sealed unsafe class SunShadow
{
    public const int Size = 1536;

    private readonly uint framebuffer = Rlgl.LoadFramebuffer();

    public uint Depth { get; } = Rlgl.LoadTextureDepth(Size, Size, false);
    public Matrix4x4 ToClip { get; private set; }

    public SunShadow()
    {
        Rlgl.FramebufferAttach(framebuffer, Depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
        Gl.GoWithoutColours(framebuffer);
    }

    public void Begin(Vector3 center, float reach, Vector3 toSun)
    {
        const float Near = 5, Far = 120;
        var view = Matrix4x4.CreateLookAtLeftHanded(center + toSun * 60, center, Vector3.UnitY);
        ToClip = view * new Matrix4x4(1 / reach, 0, 0, 0, 0, 1 / reach, 0, 0, 0, 0, 2 / (Far - Near), 0, 0, 0, -(Far + Near) / (Far - Near), 1);
        Gl.Bind(framebuffer);
        Rlgl.Viewport(0, 0, Size, Size);
        Rlgl.ClearScreenBuffers();
    }
}
