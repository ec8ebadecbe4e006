public partial class NetDevice
{
    /// <summary>
    /// Each qzsn has its own key, such as "42_fs" for 42. The server is stored as its enum number,
    /// so renumbering eServer changes what saved values mean.
    /// </summary>
    public static void SetFirstServer(long qzsn, eServer server) => QelPlayerPrefs.SetInt($"{qzsn}_fs", (int)server);
}
