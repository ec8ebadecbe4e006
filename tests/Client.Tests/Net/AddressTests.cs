/*
 * Checks how host names become URLs and TLS settings, which patch addresses a gateway's answer may
 * name, which gateway a build asks, and how versions are ordered. UseTls and DevelopmentGateway
 * are static and shared with other tests, so a test that changes one sets it back.
 */
namespace Client.Tests.Net;

public class AddressTests
{
    /// <summary>
    /// The last row begins like the loopback address but is a name elsewhere, so comparing the
    /// beginning alone would give it plain http.
    /// </summary>
    [Theory]
    [InlineData("127.0.0.1:80", "http://127.0.0.1:80")]
    [InlineData("localhost", "http://localhost")]
    [InlineData("play.example", "https://play.example")]
    [InlineData("127.0.0.1.example:80", "https://127.0.0.1.example:80")]
    public void Plain_http_stays_within_this_machine(string host, string url) => Assert.Equal(url, ServerHosts.Url(host));

    [Fact]
    public void Without_TLS_a_server_elsewhere_is_spoken_to_plainly()
    {
        Assert.Equal("play.example", ServerHosts.TlsFor("play.example")?.TargetHost);
        ServerHosts.UseTls = false;
        try
        {
            Assert.Equal(("http://play.example", null), (ServerHosts.Url("play.example"), ServerHosts.TlsFor("play.example")));
            // With TLS on, the rows of that test expect this same address to be refused.
            A_gateway_names_only_patches_that_nobody_can_swap("http://patch.example/", true);
        }
        finally { ServerHosts.UseTls = true; }
    }

    [Theory]
    [InlineData("https://patch.example/", true), InlineData("http://127.0.0.1:80/", true)]
    [InlineData("http://patch.example/", false), InlineData("file:///etc/", false), InlineData("file://localhost/etc/", false)]
    public void A_gateway_names_only_patches_that_nobody_can_swap(string patch, bool accepted)
    {
        // All fields but the patch hold acceptable values, so the patch alone decides. The module
        // version comes from the class, so a new version doesn't break the test.
        var answer = new GateWaySerViceInfo($$"""
            { "status": "OK", "server": "localhost:1", "mod_ver": "{{GateWaySerViceInfo.ModuleVersion}}",
              "min_cli_version": "1.0.0", "cur_cli_version": "1.0.0", "patch": "{{patch}}" }
            """);
        // Validation returns a text that is empty when it has no objection.
        Assert.Equal(accepted, answer.Validation() == "");
    }

    [Theory]
    [InlineData("live_kor", "https://localhost/gateway/qel/query?cli_ver=live_kor&cli_os=android")]
    [InlineData("live_jp", "https://localhost:9000/gateway/qel/query?cli_ver=live_jp&cli_os=android")]
    [InlineData("dev_kor", "http://localhost/gateway/qel/query?cli_ver=dev_kor&cli_os=android")]
    public void Each_kind_of_build_asks_its_own_gateway(string build, string url)
    {
        string before = ServerHosts.DevelopmentGateway;
        ServerHosts.DevelopmentGateway = "localhost";
        Assert.Equal(url, NetDevice.GatewayUrl(build));
        ServerHosts.DevelopmentGateway = before;
    }

    /// <summary>
    /// As text 1.10.0 would sort before 1.9.5, but 10 is more than 9. The last row shows that an
    /// added zero makes no version bigger.
    /// </summary>
    [Theory]
    [InlineData("1.9.5", "1.10.0", true)]
    [InlineData("1.10.0", "1.9.5", false)]
    [InlineData("1.2", "1.2.0", false)]
    public void Versions_are_compared_by_number(string left, string right, bool bigger) => Assert.Equal(bigger, NetDevice.IsRightVersionBigger(left, right));
}
