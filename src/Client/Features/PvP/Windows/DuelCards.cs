using Host;
using Qel.Shared;
using static Kit;
using Hero = Qel.Objects.Hero;

/// <summary>A party as a line of small cards.</summary>
public class PartyLine : Component
{
    public static Box Look(out PartyLine line, float size) =>
        Row(Several(out Transform[] _, GlobalVariable.maxPartyMember_, (out place, _) => Card(out place, size), "hero"))
            .Tight()
            .Hug()
            .As(out line);

    /// <summary>A click on one of these tells more about him.</summary>
    public void Show(IEnumerable<Hero?> heroes) => Show(heroes.OfType<Hero>(), static (card, hero) =>
    {
        uItemCardFunc.InitHero(card, hero, false);
        card.onClick_ = () =>
            uTooltipPopup.OpenUI(uTooltipPopup.MakeTooltipPopupData(uTooltipPopup.eTooltipContentsType.UnitInfo, hero), false);
    });

    public void Show(IEnumerable<HeroBrief?> heroes) => Show(heroes.Where(static hero => hero?.HeroId > 0), uItemCardFunc.InitHero);

    public void Show(IEnumerable<PvPGameHeroLog> heroes) => Show(heroes, uItemCardFunc.InitHero);

    public void SetEnable(bool isOn)
    {
        for (int i = 0; i < Transform.ChildCount; i++)
        {
            var card = DuelCards.In(Transform.GetChild(i));
            card.SoftenCover();
            card.SetEnable(isOn);
        }
    }

    private void Show<T>(IEnumerable<T> heroes, Action<uItemCard, T> fill)
    {
        var members = heroes.ToList();
        for (int i = 0; i < Transform.ChildCount; i++)
        {
            var card = DuelCards.In(Transform.GetChild(i));
            card.SceneObject.SetActive(i < members.Count);
            if (i < members.Count) fill(card, members[i]);
        }
    }
}

internal static class DuelCards
{
    public const float OpponentWidth = 346;
    private const float LeaderSize = 64;
    private const int UnknownFace = 971;

    /// <summary>A row with a bright frame that code shows.</summary>
    public static Box Framed(this Box row, out SceneObject frame) => Layers(row, Row().Grow().On("selected").As(out frame).Hidden());

    /// <summary>The card of an opponent to choose: he himself at the place of the duel.</summary>
    /// <param name="leader">The place of his leader's card.</param>
    /// <param name="standing">How good he is, in a corner.</param>
    public static Box Opponent(out Image scene, out Image tick, out Transform leader, Box standing) =>
        Scene(out scene, OpponentWidth)
            .Over(Card(out leader, LeaderSize), Alignment.LowerLeft, inset: 8)
            .Over(standing.On("glass").Pad(12, 6).Hug(), Alignment.LowerRight, inset: 8)
            .Over(Picture(out tick, "check", 48), Alignment.UpperLeft, inset: 8);

    /// <summary>The card of a place, made at its first use.</summary>
    public static uItemCard In(Transform place) =>
        place.GetComponentInChildren<uItemCard>(includeInactive: true) is { } known
            ? known
            : uItemCard.CreateUI(place, uItemCard.Size.Small)!;

    /// <summary>The picture that a player has chosen for himself.</summary>
    public static void ShowLeaderImage(Transform place, int image)
    {
        var card = In(place);
        uItemCardFunc.InitHero(card, SkinOfLeader(image), applyStar: false);
        card.SetBottomObject(false);
    }

    /// <summary>The skin of a player's picture; a masked face where that isn't known.</summary>
    public static UnitSkinTable SkinOfLeader(int image)
    {
        if (UnitSkinTable.table_.FindData(image) is { Index: > 0 } skin) return skin;
        QelDebug.LogError($"unitSkinTable is null {image}");
        return UnitSkinTable.GetData(UnknownFace);
    }

    /// <summary>The emblem of a rank on the ladder.</summary>
    public static void ShowEmblem(QelUIScenelet owner, Image image, int rank)
    {
        var row = Qel.Logics.OccupyPvP.GetPvpPrizeTable(rank);
        owner.QelIcon?.At(row.IconFolder).Get(row.Icon, image);
    }
}
