using Host;
using Qel.Shared;
using HeroLogic = Qel.Logics.Hero;

public partial class uHeroInfos_RegistHeroPotentialPopup : ISample
{
    object ISample.Parameter()
    {
        uHeroInfos_Potential.LearnSamples();
        return new Param(1);
    }
}

public partial class uHeroInfos_Potential : IDialogSample
{
    void IDialogSample.Ask(Action<Component> shown) =>
        UIManager.OpenUI<uHeroInfos>(
            eUIType.lobby_HeroDetails,
            details =>
            {
                LearnSamples();
                details!.Init(1, HeroScreens.NoPiece, null);
                details.OnSelectedHeroMenu(uHeroInfos.HeroPotential);
                shown(details.GetComponentInChildren<uHeroInfos_Potential>(includeInactive: true)!);
            }
        );

    void ISample.Fill()
    {
        selectSlotIndex_ = GameConsts.MaxPotentialitySlots - 2;
        Init(1);
    }

    /// <summary>The player's first hero has learned one for each slot that is open.</summary>
    internal static void LearnSamples()
    {
        var hero = HeroLogic.instance.GetHero(1)!;
        for (int slot = 0; PotentialRules.IsOpen(slot, hero.Upgrade); slot++)
        {
            var rows = HeroLogic.instance.GetHeroPotentialTableListOfSlotType(PotentialRules.TypeOf(slot));
            int skill = rows[slot].Effect;
            hero.OnGetPotentiality(skill);
            hero.OnLevelUpPotentiality(skill, 7 - 2 * slot);
            hero.OnRegistPotentiality(slot, skill);
        }
    }
}
