using Raylib_cs;

namespace Host.Desktop.Graphics;

/// <summary>One triangle over the whole picture, for the shader in use.</summary>
internal static class FullScreen
{
    private static uint layout;

    public static void Draw(params ReadOnlySpan<uint> textures)
    {
        if (layout == 0) layout = Rlgl.LoadVertexArray();
        for (int i = 0; i < textures.Length; i++)
        {
            Rlgl.ActiveTextureSlot(i);
            Rlgl.EnableTexture(textures[i]);
        }
        Rlgl.EnableVertexArray(layout);
        Rlgl.DrawVertexArray(0, 3);
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        for (int i = textures.Length - 1; i >= 0; i--)
        {
            Rlgl.ActiveTextureSlot(i);
            Rlgl.DisableTexture();
        }
    }
}
