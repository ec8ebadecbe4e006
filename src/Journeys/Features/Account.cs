/*
 * Writes the account's figures and profile into Belongings, so that what the client believes can
 * be compared with what is fetched. List reads the counted properties by name through reflection
 * and the rest directly, and writes nothing while no user with a profile is loaded.
 */
using Qel.Shared;

namespace Journeys.Features;

internal sealed class Account : JourneyFeature
{
    /// <summary>
    /// Each name has to be a public property of User that Convert.ToInt64 accepts; a null value
    /// counts as 0, which Note leaves out.
    /// </summary>
    private static readonly string[] counted =
    [
        nameof(User.Exp), nameof(User.GameMoney), nameof(User.Dia), nameof(User.GreenDia), nameof(User.BlueDia), nameof(User.FreeBlueDia), nameof(User.Chrome),
        nameof(User.KnightMedal), nameof(User.HeroCoin), nameof(User.FriendCoin), nameof(User.DMatchCoin), nameof(User.GuildCoin), nameof(User.GrandArenaCoin),
        nameof(User.GuildWarCoin), nameof(User.Energy), nameof(User.DMatchTicket), nameof(User.CPvPTicket), nameof(User.OPvPTicket), nameof(User.GrandArenaTicket),
        nameof(User.DayOfWeekDungeonTicket), nameof(User.RaidDungeonTicket), nameof(User.HeroMileage), nameof(User.HeroMileageReward),
        nameof(User.InvenStep), nameof(User.HeroInvenStep), nameof(User.PartySetStep),
        nameof(User.AdvDungeonId), nameof(User.AdvDungeonChapter), nameof(User.AdvDungeonId3), nameof(User.BreakinTimeEpisode), nameof(User.BreakinTimeDif),
        nameof(User.LastPlayInfinityId),
    ];

    public override void List(Belongings owned)
    {
        if (QelLogic.Repository<Qel.Repositories.User>()?.userInfo_ is not { Profile: { } profile } user) return;
        foreach (string field in counted) owned.Note(field, Convert.ToInt64(typeof(User).GetProperty(field)!.GetValue(user)));
        // The client asks for what has grown a moment after it is due.
        if (user.Energy < Qel.Logics.User.instance.GetMaxEnergy() && Qel.Helpers.TimeHelper.GetUtcNow() - user.LastEnergyGen >= TimeSpan.FromMinutes(Global.Int(1429)))
            owned.Unsaved.Add(nameof(User.Energy));
        // Numbers go through Note, which drops 0; the two texts below are set directly and so are
        // listed even when empty.
        owned.Note(nameof(profile.Level), profile.Level);
        owned.Note(nameof(profile.Image), profile.Image);
        (owned[nameof(profile.Nickname)], owned[nameof(profile.Greetings)]) = (profile.Nickname, profile.Greetings);
    }
}
