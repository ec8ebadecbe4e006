/*
 * Checks by the endings of their type names that requests count as sent by clients and not by room
 * servers, and that responses and notifications don't count as sent by clients.
 */
using Qel.Shared;

namespace Halvex.Tests;

public class PeerRulesTests
{
    [Fact]
    public void OnlyClientsSendRequests()
    {
        foreach (var message in Samples.All())
        {
            string name = message.GetType().Name;
            if (name.EndsWith("Req")) Assert.True(PeerRules.IsFromClient(message) && !PeerRules.IsFromRoomServer(message), name);
            if (name.EndsWith("Resp") || name.EndsWith("Noti")) Assert.False(PeerRules.IsFromClient(message), name);
        }
    }
}
