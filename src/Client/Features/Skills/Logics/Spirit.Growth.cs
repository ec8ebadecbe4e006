/*
 * Requests locks and rank-ups for spirits that the player holds, and applies the replies to the
 * local objects. A rank-up removes the spent spirits through DeleteSpirit before it raises the
 * rank.
 */
using Qel.Shared;
using QelNotify;

namespace Qel.Logics;

public partial class Spirit
{
    /// <summary>
    /// Only the starting capacity: the list begins empty and can grow past 12.
    /// </summary>
    private const int materialBasicCount_ = 12;

    /// <summary>The slots for spirits that are spent on another; 0 is an empty one.</summary>
    public List<long> MaterialRegistList { get; } = new(materialBasicCount_);

    public void RequestSpiritLock(long spiritId, bool isLock)
    {
        if (Spirits.ContainsKey(spiritId)) ClientCoroutine.Start(ProtocolLobby.RequestSpiritLock, spiritId, isLock);
    }

    public void RequestSpiritRankUp(long spiritId, int cost, List<long>? materials)
    {
        if (Spirits.ContainsKey(spiritId) && materials is { Count: > 0 })
            ClientCoroutine.Start(ProtocolLobby.RequestSpiritRankUp, spiritId, cost, materials);
    }

    public void ResponseSpiritLock(long spiritId, bool isLock) => GetSpirit(spiritId)?.OnLock(isLock);

    public void ResponseSpiritRankUp(long spiritId, int rank, List<long>? materials)
    {
        if (GetSpirit(spiritId) is not { } spirit) return;
        // Ids that are no longer held are skipped by DeleteSpirit.
        materials?.ForEach(DeleteSpirit);
        spirit.OnRankUp(rank);
    }
}
