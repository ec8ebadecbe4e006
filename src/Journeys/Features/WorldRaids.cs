/*
 * Fills world raid decks on the server, lists the game's own decks, and gives orders that watch a
 * raid's field. The orders poll the actors of the running battle for the number of heroes, the
 * boss's turned head or the way the party has walked. For the last, one order marks a place and a
 * later one measures from it.
 */
using System.Collections;
using System.Numerics;
using BattleSystem;
using Host.Desktop;
using Qel.Shared;
using Server;
using Server.Features;
using Logics = Qel.Logics;

namespace Journeys.Features;

internal sealed class WorldRaids : JourneyFeature
{
    /// <summary>
    /// Set by "walked" without a number and kept for the later "walked" with one.
    /// </summary>
    private Vector3 marked;

    /// <summary>"worlddecks 3" fills three decks with the player's first heroes of different units.</summary>
    protected override Dictionary<string, Action<Player, int[]>> Gifts => new()
    {
        ["worlddecks"] = static (player, n) =>
        {
            // One hero for each unit, cut into groups of a deck's size: if that were 4, ten heroes
            // would give 4, 4 and 2.
            var heroes = player.Heroes.Where(Presets.CanFight).DistinctBy(static hero => hero.Unit).Chunk(GlobalVariable.maxPartyMember_);
            // Zip stops at the shorter side, so too few heroes fill fewer decks than asked for.
            foreach (var (deck, members) in player.Own<WorldRaider>().Decks.Zip(heroes).Take(n[0]))
            {
                foreach (var hero in members) PartyRules.Place(deck.Heroes!, hero.HeroId, UnitTable.GetData(hero.Unit).eBattleType);
            }
        },
    };

    /// <summary>
    /// Empty without a battle, so the orders that count fighters go on waiting. Party has no such
    /// answer and needs a running battle.
    /// </summary>
    private static BattleActor[] Fighters => BattleGame.Instance == null ? [] : [.. BattleGame.Instance.BattleActorAgent.Actors.Values];
    private static Vector3 Party => BattleGame.Instance!.BattleActorAgent.CalcTeamCenterPosition(BattleActor.Team.Hero);

    public override void AddOrders(InputScript script, Installation game)
    {
        script.Add("raiders", words => ScriptOrders.Until(
            () => Fighters.Count(static actor => actor.Agent is BattleHero) == InputScript.Number(words[0]), "There are more or fewer heroes on the field.", 1));
        script.Add("walked", words => Walked(words.Length == 0 ? null : InputScript.Number(words[0])));
        script.Add("looking", static _ => ScriptOrders.Until(
            static () => Fighters.Any(static actor => actor.Agent is BattleMonster && MathF.Abs(actor.Agent.ModelData.usedMeshRenderer_[0].HeadTurn.Y) > 35),
            "The boss doesn't turn his head.", 60));
    }

    public override void List(Belongings owned)
    {
        var raid = Logics.WorldRaid.instance;
        foreach (var (index, deck) in raid.MyWorldRaidTeam.Parties.Index())
        {
            // Written as units instead of hero ids. An id without a hero leaves its place between
            // the commas empty.
            owned[$"world deck {index}"] = string.Join(',', deck.HeroList().Select(static id => Logics.Hero.instance.GetHero(id)?.HeroUnit));
            if (deck.IsModified) owned.Unsaved.Add($"world deck {index}");
        }
    }

    private IEnumerable Walked(float? distance)
    {
        // Without a number the limit below is 0, so the order marks the place and is done at once.
        // "walked 3" then waits until the party is 3 away from the mark in a straight line, not
        // along its path.
        if (distance is null) marked = Party;
        return ScriptOrders.Until(() => Vector3.Distance(marked, Party) >= (distance ?? 0), "The party doesn't walk.", 5);
    }
}
