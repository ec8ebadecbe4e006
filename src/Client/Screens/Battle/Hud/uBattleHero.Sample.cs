using Host;
using Qel.Shared;

public partial class uBattleHero
{
    /// <summary>The player's party in the middle of a fight, one panel at each place.</summary>
    internal static void ShowParty(IEnumerable<Transform> places)
    {
        var party = Qel.Logics.Party.instance.GetPartyHeroes(DungeonType.Normal).Select(Qel.Logics.Hero.instance.GetHero);
        foreach (var (i, (place, hero)) in places.Zip(party.OfType<Qel.Objects.Hero>()).Index())
            HudLooks.Make<uBattleHero>(place).ShowSample(hero, health: 1 - 0.17f * i, charge: 1 - 0.23f * i);
    }

    /// <summary>Shows the party at the foot of a window that is shown during a fight, behind all else in it.</summary>
    internal static void ShowParty(SceneObject window)
    {
        var party = HudLooks.Layer(window, "party");
        party.Transform.SetAsFirstSibling();
        ShowParty([.. Enumerable.Range(-2, 5).Select(place =>
            HudLooks.Node(party, "hero").At(Alignment.LowerCenter, place * (Width + Gap), Height / 2 + 8, 0, 0).Transform)]);
    }

    /// <summary>A hero in the middle of a fight, though he stands on no field.</summary>
    /// <param name="charge">Of his ultimate, from 0 to 1.</param>
    private void ShowSample(Qel.Objects.Hero hero, float health, float charge)
    {
        var unit = hero.UnitTable;
        heroIcon_.ShowPicture(HudPictures.Portrait(hero.SkinTable!.Icon));
        heroName_.SetLevelString(unit.Name);
        battleType_.Sprite = CommonSprites.GetCardBattleType(unit.eBattleType);
        ClearSkills();
        int[] skills = [unit.UltimateSkill, unit.ActSkill, unit.ActSkill2];
        foreach (var (index, button) in buttons_.Index())
        {
            button.Show(skills[index] > 0);
            if (skills[index] < 1) continue;
            button.SetIcon(SkillTable.GetData(skills[index]));
            button.IsLocked = false;
            if (index != Ultimate) button.SetReady(true);
        }
        hpBar_.Value = lostBar_.Value = health;
        SetUltimateReady(charge >= 1);
        buttons_[Ultimate].ShowCharge(charge);
    }
}
