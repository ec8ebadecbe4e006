/*
 * Previews one status of an awakened hero by handing Preview two calculations. The first values
 * awakeHero at its own level, the second at the highest level its evolve and upgrade allow; evolve
 * and rank stay the same in both.
 */
using Qel.Consts;
using Qel.Shared;
using Hero = Qel.Objects.Hero;

public partial class uHeroStatus_ChangeSlot
{
    public void SetChangeAwake(long heroId, StatusType statusType, Hero awakeHero) =>
        Preview(heroId, statusType, _ => GetValue(awakeHero, awakeHero.Level, awakeHero.Evolve, awakeHero.Rank, statusType),
            _ =>
                GetValue(
                    awakeHero,
                    HeroConst.GetMaxLevel(awakeHero.Evolve, awakeHero.Upgrade),
                    awakeHero.Evolve,
                    awakeHero.Rank,
                    statusType
                ));
}
