using System.Numerics;
using System.Runtime.InteropServices;

namespace Art.Meshes;

/// <summary>One corner of a mesh, 40 bytes, uploaded as it stands. As a record it is compared without reflection.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
public record struct Vertex
{
    public const int Size = 40;

    public Vector3 Position;
    public Vector3 Normal;
    public Vector2 Uv;

    /// <summary>Red, green, blue, alpha, one byte each.</summary>
    public uint Colour;

    /// <summary>The bone that carries this corner; its position is relative to that bone's rest position.</summary>
    public byte Bone;

    /// <summary>0 cloth to 255 polished metal.</summary>
    public byte Gloss;

    /// <summary>0 to 255: how much it shines by itself. Glowing parts get no outline.</summary>
    public byte Glow;

    /// <summary>Units: 255 where the face picture lies, 200 if no hair shades it. Scenery: how far the wind moves it.</summary>
    public byte Flag;
}
