/*
 * Feeds connection events to a session context by hand and checks that late news of session 1
 * can't end session 2, which took over with its own handle and with SingleGame reset.
 */
using static ClientContext.State;

namespace Client.Tests.Net;

public class ClientContextTests
{
    private readonly SessionClientContext context = new();

    [Fact]
    public void A_session_that_is_gone_already_doesnt_touch_the_next()
    {
        context.OnConnecting();
        context.OnConnected(1);
        context.OnFullyEstablished();
        context.SingleGame = true;

        context.OnConnected(2); // a new session took its place unseen
        Assert.Equal((ConnectedEstablishing, 2, false), (context.ConnectionState, context.Handle, context.SingleGame));
        context.OnFullyEstablished();
        // Handle 1 is no longer the current one, and a failed attempt means nothing to a link that
        // is up.
        context.OnDisconnected(1);
        context.OnConnectionFailed();
        Assert.True(context.IsConnected);
        context.OnDisconnected(2);
        Assert.Equal((Disconnected, 0), (context.ConnectionState, context.Handle));
    }
}
