/*
 * Fills one row of a damage table. Look creates the labels and Init then writes level, name,
 * battle power and share into them, so the look must be built before Init is called.
 */
using Host;
using Qel.Shared;
using static Kit;

/// <summary>A member's share of the damage.</summary>
[Template("uis/kor/battle/raid_statistics_slot")]
public partial class uRaidBattleStatisticsSlot : Component, ILook
{
    [Ui] private QelText levelText_, userNameText_, battlePowerText_, percentText_;

    Box ILook.Look() =>
        Strip(
                Note(out levelText_),
                Label(out userNameText_).Grow(),
                Picture("sword", 22),
                Label(out battlePowerText_),
                Value(out percentText_).Right().Width(80)
            )
            .Width(520)
            .Height(56);

    public void Init(PlayerProfile profile, float percent, bool isMvp)
    {
        // A profile without a user still gives a row, with level 0 and an empty name.
        PartyCard.SetLevelString(levelText_, profile.UserProfile?.Level ?? 0);
        userNameText_.text = profile.UserProfile?.Nickname.AsPlain() ?? "";
        battlePowerText_.text = Utill.GetNumericString(profile.BattlePower);
        // The cast cuts the fraction off and does not round: 41.5 shows as 41, 0.9 as 0.
        percentText_.text = string.Format(Texts.Percent.zorSystemString(), (int)percent);
    }
}
