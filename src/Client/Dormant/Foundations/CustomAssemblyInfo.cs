/// <summary>The version that the client's code gives itself.</summary>
public static class CustomAssemblyInfo
{
    public static string ClientVersion = "";

    static CustomAssemblyInfo() => AssemblyVersion("0.9.0.0");

    public static void AssemblyVersion(string version) => ClientVersion = version;
}
