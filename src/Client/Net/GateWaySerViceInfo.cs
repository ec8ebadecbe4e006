/*
 * Turns the gateway's JSON text into addresses, versions and a status, and judges whether the
 * client can use them. The constructor lets malformed JSON pass quietly, leaving the status null,
 * so the verdict comes from Validation: NetDevice.AskGateway calls it first and stores the answer
 * only when the returned text is empty. Validation stops at the first reason it finds, and later
 * code relies on what it has checked.
 */
using System.Globalization;
using System.Text.Json;

/// <summary>One answer of the gateway.</summary>
public sealed class GateWaySerViceInfo
{
    /// <summary>The version of the game's own code, which the server must agree with.</summary>
    public const string ModuleVersion = "0.8.5.1";

    public GatewayQueryResult? info_;

    public GateWaySerViceInfo(string text)
    {
        try
        {
            info_ = JsonSerializer.Deserialize<GatewayQueryResult>(text);
        }
        catch (JsonException)
        {
            // With info_ null the status is null too, so Validation reports an unknown status
            // instead of an exception reaching the coroutine that asked.
            return;
        }
        if (info_ is null) return;
        if (!string.IsNullOrEmpty(info_.auth)) AuthServerAddress = info_.auth.Split(':');
        ServerAddress = (info_.server ?? "").Split(':');
    }

    public string[]? AuthServerAddress { get; }
    public string[] ServerAddress { get; } = [];

    public string? ServerStatus => info_?.status;
    public string? ServerModuleVersion => info_?.mod_ver;
    public string? PatchServerPath => info_?.patch;
    public string? ImageServerPath => info_?.dlc;
    public string? CurClientVersion => info_?.cur_cli_version;
    public string? MinClientVersion => info_?.min_cli_version;
    public string FarmID => info_?.farm_id ?? "";

    /// <summary>Empty when the answer can be used, else why not.</summary>
    public string Validation()
    {
        if (ServerStatus != "OK")
        {
            return ServerStatus switch
            {
                "BR" => "서비스 점검 중",
                "FA" => "서비스 장애 중",
                _ => "서비스 상태를 알 수 없음",
            };
        }
        // Needs a host that isn't empty and at least a second piece: "host:7000" gives two pieces
        // and passes, "host" and ":7000" don't. The port check below indexes piece 1 and depends
        // on this.
        if (ServerAddress is not [{ Length: > 0 }, _, ..]) return "잘못된 서버 정보 : 0x002";
        if (ServerModuleVersion != ModuleVersion) return "앱 업데이트 필요";
        // The login server's address is optional, and so is its port: one without a colon passes
        // unchecked.
        if (ParsePort(ServerAddress[1]) is null || AuthServerAddress is { Length: > 1 } auth && ParsePort(auth[1]) is null)
            return "잘못된 서버 정보 : port";
        if (!IsVersion(MinClientVersion) || !IsVersion(CurClientVersion)) return "잘못된 버전 정보";
        if (!IsGuarded(PatchServerPath) || !IsGuarded(ImageServerPath)) return "잘못된 서버 정보 : https";
        return "";
    }

    /// <summary>Nobody on the way may change what is fetched from there, unless the player has chosen to do without TLS.</summary>
    private static bool IsGuarded(string? address) =>
        string.IsNullOrEmpty(address)
        || Uri.TryCreate(address, UriKind.Absolute, out var uri)
            && (uri.Scheme == Uri.UriSchemeHttps || uri.Scheme == Uri.UriSchemeHttp && ServerHosts.MayBePlain(uri.Authority));

    /// <summary>
    /// Gives 1 to 65535, else null: "0", "65536", "+80" and " 80" are all refused.
    /// </summary>
    public static int? ParsePort(string text) =>
        ushort.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out ushort port) && port > 0 ? port : null;

    /// <summary>
    /// An absent version passes, as CheckClientVersion then skips its comparison. One that is
    /// present must be whole numbers between dots, because NetDevice.StringArrayToIntArray would
    /// throw on a piece such as "x".
    /// </summary>
    private static bool IsVersion(string? text) => string.IsNullOrEmpty(text) ||
        Array.TrueForAll(text.Split('.'), static piece => int.TryParse(piece, NumberStyles.None, CultureInfo.InvariantCulture, out _));

    /// <summary>What only the game asks for.</summary>
    public sealed class GatewayQueryResult : Qel.Shared.GatewayQueryResult
    {
        public string? cur_cli_version { get; set; }
        public string? min_cli_version { get; set; }
    }
}
