public partial class uLoading : ISample
{
    void ISample.Fill() => OnStartLoad(eScene.lobby, () => OnProgress(0.6f));
}
