/*
 * Uses the reference size, so the picture is not scaled.
 */
using Host;

public partial class uDungeonBossViewer : ISample
{
    void ISample.Fill() => SetTexture(PictureKinds.Poster.Of("hall_silence/m_boss_hush_dark_2106").Name, 1280, 720);
}
