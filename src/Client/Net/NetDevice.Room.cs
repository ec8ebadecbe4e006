/*
 * Opens, replaces and closes the link to a room server through MultiplayClient. StartUpMultiplay
 * drops a link that still stands before it names the room and connects. ReConnectMultiplay drops
 * the link and leaves the new login to a coroutine, and the test loop calls it again and again
 * while its switch is on.
 */
using System.Collections;
using Halvex;
using Host;
using Qel.Logics;

/// <summary>The link to a room server, opened for one shared battle.</summary>
public partial class NetDevice
{
    private const double TestInterval = 3;

    /// <summary>For developers: loses the room again and again.</summary>
    [Set] public bool testReConnectMultiplay_;

    public void StartUpMultiplay(int partyID, string host, int port, Action? connectedCallback)
    {
        // The redirectors are stopped before the link is cut, so that they are no longer running
        // when it goes down.
        if (MultiplayClient.Connected)
        {
            QelRedirector.Stop(eRedirect.multiplayClient);
            QelRedirector.Stop(eRedirect.multiGame);
            MultiplayClient.Disconnect();
        }
        // Asked again, because Disconnect may leave the link standing. In that case no new room is
        // set and connectedCallback isn't called from here.
        if (MultiplayClient.Connected)
        {
            QelDebug.Log("Authenticating again");
            return;
        }
        MultiplayClient.SetRoom(host, port);
        MultiplayClient.ConnectToServer(partyID, connectedCallback);
    }

    public void ReConnectMultiplay()
    {
        if (MultiplayClient.Connected) MultiplayClient.Disconnect();
        Coroutine.Start(Multiplay.RequestMultiplayReLogin, (Action<bool>?)null);
    }

    public void TestConnectMultiplay() => Coroutine.Start(TestReLogin);

    public IEnumerator TestReLogin(Coroutine task)
    {
        // The switch is read only before each wait. Turned off one second into the three, it still
        // lets one more reconnect happen two seconds later.
        while (testReConnectMultiplay_)
        {
            yield return task.WaitForSeconds(TestInterval);
            ReConnectMultiplay();
        }
    }

    public void DisconnectMultiplay()
    {
        if (!MultiplayClient.Connected) return;
        QelDebug.Log("[[NetDevice]] <color=red> Disconnect multiplay</color>");
        MultiplayClient.Disconnect();
    }
}
