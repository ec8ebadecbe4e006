using System.Text;
using System.Text.Json;

namespace Server.Http;

/// <summary>Where the client finds the lobby and its patches. All members are texts.</summary>
internal static class GatewayAnswer
{
    /// <summary>The oldest module version that the client works with; compared as text.</summary>
    private const string ModuleVersion = "0.8.5.1";

    public static byte[] Write(string lobby, string patch) => Encoding.UTF8.GetBytes(JsonSerializer.Serialize(new Dictionary<string, string>
    {
        ["status"] = "OK",
        ["server"] = lobby,
        ["mod_ver"] = ModuleVersion,
        ["patch"] = patch,
    }));
}
