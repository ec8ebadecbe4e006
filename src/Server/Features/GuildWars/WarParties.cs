/*
 * Saves and shows the parties a member uses in the guild war, all kept in his GuildWarPlayer. Both
 * kinds of party are built by Checked, and Defends then keeps a unit from standing on both sides.
 * The defence has priority: saving it takes its units out of the attack parties, while an attack
 * party with a defending unit is refused. Giving up a hero empties his slots through Dismiss.
 * WarAttacks takes the attacker's party from AttackParty.
 */
using Qel.Shared;

namespace Server.Features;

/// <summary>The party that defends a member's post and the three with which he attacks. No unit does both.</summary>
internal sealed class WarParties : WarFeature
{
    protected override void Open()
    {
        OnWar<GuildWarDefensePartySaveReq, GuildWarDefensePartySaveResp>(SaveDefence);
        OnWar<GuildWarAttackPartySaveReq, GuildWarAttackPartySaveResp>(SaveAttack);
        // Gives one party for each index, with an empty one where nothing was saved, so the list
        // has the same length for everybody.
        OnWar<GuildWarAttackPartySelectReq>(static (player, _, _) => new GuildWarAttackPartySelectResp
        {
            PartyList = [.. Enumerable.Range(0, WarRules.AttackParties).Select(index => AttackParty(player, index))],
        });
        OnWar<GuildWarDefensePartyListSelectReq>((_, army, request) => Describe(army.Side(request.TargetGuildId).Entrants.Select(static entrant => entrant.Id)));
        OnWar<GuildWarDefensePartySelectReq>((_, army, request) =>
        {
            // The request names the asker's guild also for a member of the other.
            Require(army.Guild.Seat(request.TargetUserId) is not null || army.Opponent?.Entrant(request.TargetUserId) is not null, ResultCode.NotFoundKey);
            return Describe([request.TargetUserId]);
        });
        When<HeroGivenUp>(static (player, deed) => Dismiss(player, deed.Hero.HeroId));
    }

    /// <summary>
    /// The empty party is made for the caller and not stored; only SaveAttack adds one to the
    /// dictionary.
    /// </summary>
    public static HeroParty AttackParty(Player player, int index) =>
        player.Own<GuildWarPlayer>().AttackParties.GetValueOrDefault(index) ?? new() { Type = PartyType.GuildWar, Index = (byte)index, Heroes = PartyRules.EmptySlots() };

    /// <summary>
    /// A missing list becomes an empty one before the party is built, so Heroes is never null in a
    /// party from here. The other methods rely on that when they read Heroes without a check.
    /// </summary>
    private static HeroParty Checked(Player player, List<long>? heroes, long spirit, byte mastery, byte index = 0)
    {
        player.CheckParty(heroes ??= [], spirit, mastery);
        return new() { Type = PartyType.GuildWar, Index = index, Heroes = heroes, SpiritId = spirit, Mastery = mastery };
    }

    /// <summary>
    /// Compares units and not hero ids. If heroes 11 and 12 are both of unit 5 and 11 defends, 12
    /// counts as a defender too and can't attack.
    /// </summary>
    private static bool Defends(Player player, long heroId) =>
        player.Hero(heroId) is { } hero && player.Own<GuildWarPlayer>().Defence is { } defence && player.Members(defence).Exists(defender => defender.Unit == hero.Unit);

    private static void SaveAttack(Player player, Army army, GuildWarAttackPartySaveReq request)
    {
        // The index is the key in AttackParties, and this keeps it within the range that the
        // select request lists.
        Require(request.Index < WarRules.AttackParties);
        var party = Checked(player, request.Heroes, request.SpiritId, request.Mastery, request.Index);
        Require(!party.Heroes!.Exists(id => Defends(player, id)), ResultCode.InternalError4);
        player.Own<GuildWarPlayer>().AttackParties[request.Index] = party;
    }

    /// <summary>An entrant's defenders have to stay; otherwise a hero just leaves his place.</summary>
    private static void Dismiss(Player player, long heroId)
    {
        var own = player.Own<GuildWarPlayer>();
        if (own.Defence?.Heroes!.Contains(heroId) == true)
        {
            // Refuses before anything is changed, so an entrant keeps his whole defence. A player
            // without a guild can't be an entrant and passes.
            Require(player.Guild is not { } guild || new Army(guild).Entrant(player.Id) is null, ResultCode.GuildWarIncludeDefenseParty);
            Vacate(own.Defence, id => id == heroId);
            // A defence without heroes is stored as null, the same as never having saved one, so
            // Describe leaves such a member out.
            if (own.Defence.Heroes.TrueForAll(static id => id == 0)) own.Defence = null;
        }
        foreach (var party in own.AttackParties.Values) Vacate(party, id => id == heroId);
    }

    /// <summary>
    /// Puts 0 in the slot instead of removing it, so the others keep their positions: without hero
    /// 9, the slots 7, 9, 3 become 7, 0, 3.
    /// </summary>
    private static void Vacate(HeroParty party, Predicate<long> leaves) => party.Heroes = party.Heroes!.ConvertAll(id => leaves(id) ? 0 : id);

    private void SaveDefence(Player player, Army army, GuildWarDefensePartySaveReq request)
    {
        // The defence can be changed until the battle starts, and is then fixed until the next
        // round begins.
        Require(Phase.Status is GuildWarStatusType.MemberPairing or GuildWarStatusType.LeaderPairing, ResultCode.GuildWarMemberPairingOff);
        var (own, wish) = (player.Own<GuildWarPlayer>(), request.PartyInfo ?? new());
        own.Defence = Checked(player, wish.Heroes, wish.SpiritId, wish.MasterySlotNum);
        Require(player.Members(own.Defence).Count > 0);
        // Has to follow the assignment of Defence, because Defends reads the stored defence to
        // find the units that must leave.
        foreach (var party in own.AttackParties.Values) Vacate(party, id => Defends(player, id));
        // Someone who has already entered is entered again with the new defence; saving one
        // doesn't make anybody an entrant.
        if (army.Entrant(player.Id) is not null) army.Enter(player);
    }

    /// <summary>
    /// Members without a defence are skipped, so the list can be shorter than the ids asked for.
    /// The seat is built only to get the spirit's profile from it.
    /// </summary>
    private GuildWarDefensePartyListSelectResp Describe(IEnumerable<long> members) => new()
    {
        PartyList =
        [
            .. from member in members.Select(id => Players[id])
               let party = Army.DefenceOf(member)
               where party is not null
               select new GuildWarPartyInfo
               {
                   UserId = member.Id, NickName = member.Profile.Nickname, Level = member.Profile.Level, Image = member.Profile.Image, BattlePower = member.PowerOf(party),
                   HeroProfiles = Army.DefendersOf(member), MasterySlotNum = party.Mastery,
                   Spirit = Seat.Describe(member, party, 0, isATeam: false).PlayerProfile!.SpiritProfile,
               },
        ],
    };
}
