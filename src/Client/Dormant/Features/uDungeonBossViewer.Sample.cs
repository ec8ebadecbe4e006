using Host;

public partial class uDungeonBossViewer : ISample
{
    void ISample.Fill() => SetTexture(Theme.Icon("helmet").Name, 256, 256);
}
