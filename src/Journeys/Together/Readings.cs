using BattleSystem;
using Host.Desktop;
using Qel.Shared;

namespace Journeys;

/// <summary>What the players of a journey compare. A reading has a value for each moment that it knows; most know only the present one.</summary>
internal sealed class Readings
{
    private const string Now = "now";

    /// <summary>After the frame in which a broadcast was the last to be applied, by its number.</summary>
    private readonly Dictionary<string, string> healthAfter = [];

    /// <summary>As the fight ended; the hero who is then presented leaves his conditions behind.</summary>
    private string? healthAtEnd;

    private NetDevice? watched;
    private int? applied;

    /// <summary>Nothing if both agree on every moment that they have in common, and there is one.</summary>
    public static string? Difference(Dictionary<string, string> own, Dictionary<string, string> other)
    {
        var common = own.Keys.Intersect(other.Keys).ToList();
        if (common.Count == 0) return "There is nothing to compare.";
        return common.Find(moment => own[moment] != other[moment]) is { } first ? $"At '{first}' it is {other[first]}, but here {own[first]}." : null;
    }

    /// <summary>Before each frame.</summary>
    public void Follow()
    {
        healthAtEnd = Qel.Flag.IsOn(eFlag.battle_end) ? healthAtEnd ?? Health() : null;
        if (applied is { } number && healthAtEnd is null && Health() is [_, ..] health) healthAfter[$"broadcast {number}"] = health;
        applied = null;
        var device = NetDevice.instance;
        if (device == null || ReferenceEquals(device, watched)) return;
        watched = device;
        device.MultiplayClient.Bind(new MultiplayGameSyncBroadcast(), broadcast => applied = broadcast.HasSyncSeq ? broadcast.SyncSeq : null);
    }

    public Dictionary<string, string> Take(string[] what)
    {
        if (what is ["hp", "throughout"]) return new(healthAfter);
        string found = what[0] switch { "hp" => healthAtEnd ?? Health(), "statistics" => Statistics(), var element => Texts(element) };
        return found.Length == 0 ? [] : new() { [Now] = found };
    }

    private static string Health() => BattleGame.Instance == null ? "" : string.Join(' ', BattleGame.Instance.BattleActorAgent.Actors.Values
        .Where(static actor => actor.Agent.HP > 0).OrderBy(static actor => actor.Guid).Select(static actor => $"{actor.Guid}:{actor.Agent.HP}"));

    private static string Statistics() => BattleObjectEventManager.instance == null ? "" : string.Join(' ',
        from hero in Qel.Logics.Battle.instance.Players.SelectMany(static player => player.Heroes)
        let done = BattleObjectEventManager.instance.GetStatistic(hero.HeroId)
        where done is not null
        orderby hero.HeroId
        select $"{hero.HeroId}:{done[BattleStatistic.Type.GivenDamage]}/{done[BattleStatistic.Type.Damaged]}/{done[BattleStatistic.Type.Heal]}");

    /// <summary>In no order, since each player may see himself first.</summary>
    private static string Texts(string element) =>
        string.Join(" | ", ScreenElements.Find(element).Where(ScreenElements.IsThere).SelectMany(ScreenElements.TextsIn).Order(StringComparer.Ordinal));
}
