using Raylib_cs;

namespace Host.Desktop.Graphics;

/// <summary>One triangle over the whole picture, for the shader in use.</summary>
internal static class FullScreen
{
    private static uint layout;

    public static void Draw(uint texture, uint second = 0)
    {
        if (layout == 0) layout = Rlgl.LoadVertexArray();
        if (second != 0)
        {
            Rlgl.ActiveTextureSlot(1);
            Rlgl.EnableTexture(second);
        }
        Rlgl.ActiveTextureSlot(0);
        Rlgl.EnableTexture(texture);
        Rlgl.EnableVertexArray(layout);
        Rlgl.DrawVertexArray(0, 3);
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        if (second != 0)
        {
            Rlgl.ActiveTextureSlot(1);
            Rlgl.DisableTexture();
            Rlgl.ActiveTextureSlot(0);
        }
        Rlgl.DisableTexture();
    }
}
