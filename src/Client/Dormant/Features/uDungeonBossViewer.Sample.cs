using Host;

public partial class uDungeonBossViewer : ISample
{
    void ISample.Fill() => SetTexture("portrait/poster/hall_silence/m_boss_hush_dark_2106", 1280, 720);
}
