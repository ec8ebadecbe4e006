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
        Add("lose", words => Lose(words[0], words[1], words.Length > 2 ? (int)InputScript.Number(words[2]) : 0));
        Add("refuse", words => Refuse(words[0], (int)InputScript.Number(words[1])));
        script.Add("recover", words => Recover(crashes: words is ["crashed"]));
        Add("ledger", _ => Ledgers.Add(Game.Servers.Change(realm => LedgerOf(realm.Players[Qel.Logics.User.MyId]))));
    }

    private static string LedgerOf(Player player) =>
        $"gold {player.User.GameMoney}, gems {player.User.Dia}, emeralds {player.User.GreenDia}, experience {player.User.Exp}, heroes {player.Heroes.Count}, "
        + $"things {player.Items.Sum(static stack => stack.Count)} {player.Equipment.Count} {player.Spirits.Count}, mails {player.Own<Mailbox>().Mails.Count}";

    /// <param name="what">
    /// "request": the server undoes it, as if it had never come. "answer": only that is lost. "link", "game": so many milliseconds
    /// after the server has granted the request, the link breaks, or the program is killed.
    /// </param>
    private void Lose(string what, string name, int milliseconds)
    {
        var session = NetDevice.instance!.SessionClient.Session!;
        hasHappened = false;
        bool isHeard = false;
        Game.Servers.Change(realm => realm.Listeners += (_, deed) =>
        {
            if (isHeard || deed is not Answered answered || answered.Request.GetType().Name != name) return;
            isHeard = true;
            if (milliseconds > 0) new Thread(Later).Start();
            else Later();
            if (what == "request") throw new RefusedException(ResultCode.InternalError);
        });

        void Later()
        {
            Thread.Sleep(milliseconds);
            if (what == "game") Game.KeepFilesAsIfKilled();
            session.Close();
            hasHappened = true;
        }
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
