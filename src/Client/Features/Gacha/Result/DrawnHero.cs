using Host;
using Qel.Shared;

/// <summary>A hero on a card: one that the player owns now, or one that he may still accept.</summary>
public sealed record DrawnHero(UnitTable Unit, UnitSkinTable Skin, int Tier, int Evolve, Qel.Objects.Hero? Owned)
{
    public string Title => Owned?.GetTitle() ?? Skin.Title.zorLevelString();
    public string Name => Owned?.GetName() ?? Skin.Name.zorLevelString();

    /// <summary>Heroes that wait to be accepted are numbered from 1, so owned ones may have the same ids.</summary>
    public static DrawnHero? Of(long id)
    {
        var heroes = Qel.Logics.Hero.instance;
        var (owned, offered) = (heroes.GetHero(id), heroes.GetSelectHero(id));
        bool isChoice = GachaResultStage.Current is { Kind: TreasureType.SelectHero };
        if (owned is not null && !(isChoice && offered is not null))
            return new(UnitTable.GetData(owned.HeroUnit), owned.SkinTable, owned.Tier, owned.Evolve, owned);
        if (offered is null) return null;
        var unit = UnitTable.GetData(offered.Unit);
        return new(unit, UnitSkinTable.GetData(unit.Skin), unit.Tier, offered.Evolve, null);
    }
}
