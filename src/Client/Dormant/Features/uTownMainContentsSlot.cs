/*
 * Opens three kinds of content from the town, each only if TownWays.HasFullParties agrees;
 * otherwise the handler does nothing more.
 */
using Host;
using Qel.Helpers;

/// <summary>One of the town's great buttons by itself.</summary>
public class uTownMainContentsSlot : QelUIScenelet
{
    [Set] public QelText? contentTimeLimit_;

    public static bool CheckParty() => TownWays.HasFullParties();

    public void OnAdventure()
    {
        if (CheckParty()) ContentHelper.OnAdventure();
    }

    public void OnLobbyChallenge()
    {
        if (CheckParty()) ContentHelper.OnLobbyChallenge();
    }

    public void OnLobbyCompetition()
    {
        if (CheckParty()) ContentHelper.OnLobbyCompetition();
    }
}
