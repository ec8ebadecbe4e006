using System.Collections;
using Host;
using Host.Desktop;
using Qel.Shared;
using Server;
using Server.Features;

namespace Journeys;

/// <summary>The link to the lobby breaks, or the game dies, just when a request is on its way.</summary>
public sealed partial class Journey
{
    private const float LongestRecovery = 70;

    private volatile bool hasHappened;

    /// <summary>What the server had of the player at each order 'ledger'.</summary>
    public List<string> Ledgers { get; } = [];

    private void AddMishaps()
    {
        Add("lose", words => Lose(request: words[0] == "request", words[1]));
        Add("refuse", words => Refuse(words[0], (int)InputScript.Number(words[1])));
        script.Add("recover", words => Recover(crashes: words is ["crashed"]));
        Add("ledger", _ => Ledgers.Add(Game.Servers.Change(realm => LedgerOf(realm.Players[Qel.Logics.User.MyId]))));
    }

    private static string LedgerOf(Player player) =>
        $"gems {player.User.Dia}, emeralds {player.User.GreenDia}, experience {player.User.Exp}, heroes {player.Heroes.Count}, mails {player.Own<Mailbox>().Mails.Count}";

    /// <param name="request">The server undoes it, as if it had never come; otherwise only the answer is lost.</param>
    private void Lose(bool request, string name)
    {
        var session = NetDevice.instance!.SessionClient.Session!;
        hasHappened = false;
        Game.Servers.Change(realm => realm.Listeners += (_, deed) =>
        {
            if (hasHappened || deed is not Answered answered || answered.Request.GetType().Name != name) return;
            session.Close();
            hasHappened = true;
            if (request) throw new RefusedException(ResultCode.InternalError);
        });
    }

    private void Refuse(string name, int code)
    {
        bool isRefused = false;
        Game.Servers.Change(realm => realm.Listeners += (_, deed) =>
        {
            if (isRefused || deed is not Answered answered || answered.Request.GetType().Name != name) return;
            isRefused = true;
            throw new RefusedException(code);
        });
    }

    // A game that lives on has the time to come back and to ask again.
    private IEnumerable Recover(bool crashes)
    {
        yield return ScriptOrders.Until(() => hasHappened, "That request isn't sent.", LongestRecovery);
        if (crashes) Game.Close(isKilled: true);
        else yield return ScriptOrders.Wait(LongestRecovery);
        yield return Restart();
    }
}
