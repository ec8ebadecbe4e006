public partial class uServerSelect
{
    /// <summary>
    /// Both buttons lead to OnSelect and differ only in the gateway.
    /// </summary>
    public void OnSelectSL() => OnSelect(eGateway.SL);
    public void OnSelectGL() => OnSelect(eGateway.GL);
}
