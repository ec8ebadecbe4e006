public partial class uGuildEmblem : ISample
{
    /// <summary>
    /// A random emblem is enough here, since Init draws every layer from it.
    /// </summary>
    void ISample.Fill() => InitRandomSetting();
}
