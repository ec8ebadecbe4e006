using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>Pieces that the screens of the guild war share.</summary>
internal static class WarLooks
{
    public static readonly Color Ours = Color.Hex("5CC8FF"), Theirs = Color.Hex("FF6B6B"), Won = Color.Hex("7BE495");

    /// <summary>The colour of the own side on a slip of parchment.</summary>
    public static readonly Color OursOnPaper = Color.Hex("1F69B0");

    /// <summary>What its windows are dyed in; see <see cref="SheetDye"/>.</summary>
    public const string Colour = "ember";

    /// <summary>What the panels over the green field are dyed in.</summary>
    public const string FieldColour = "night";

    /// <summary>Below the titles of its windows, each with a scene of its own: see <see cref="Kit.WithPopupScene"/>.</summary>
    public const string Attackers = "meadow_ramparts/rejoicing:m_ranger_wood_501?carries=none+crossed:m_knight_fire_101"
        + "+crossed:m_knight_water_107+rejoicing:m_guard_light_104?carries=none";
    public const string Winners = "meadow_hill/waving:m_lancer_water_204?carries=none+rejoicing:m_guard_fire_106?carries=none"
        + "+thing:trophy+rejoicing:m_priest_fire_407?carries=none+content:m_bard_wood_404?carries=none";
    public const string Entrants = "meadow_targets/hosting:m_knight_wood_103?carries=flag+proud:m_knight_water_107"
        + "+proud:m_guard_fire_106+greeting:m_lancer_water_204?carries=flag";
    public const string Guards = "meadow_ramparts/proud:m_guard_wood_108+thing:guildwall+proud:m_knight_wood_103";
    public const string Students = "meadow_targets/proud:m_mage_light_308+thing:goods_crate_hammer_ore+proud:m_mage_water_301";
    public const string Leaders = "hall_maps/content:m_knight_wood_103?carries=none+telling:m_mage_dark_304?carries=none"
        + "+thing:maptable+telling:m_lancer_water_204?carries=none+content:m_guard_fire_106?carries=none";

    private static readonly string[] rankIcons = ["crown", "shield", "flag", "helmet"];

    /// <summary>The signs of so many ranks, from the highest down; <see cref="ShowRank"/> shows one.</summary>
    public static Box RankMarks(out List<SceneObject> marks, int ranks) =>
        Row(Several(out marks, ranks, static (out mark, i) => Picture(rankIcons[i], 34).As(out mark).Hidden())).Hug();

    /// <summary>What an attack costs.</summary>
    public static Box Ticket(float size)
    {
        var ticket = Picture(out var image, size: size, name: "ticket");
        image.Sprite = ResourceIcons.Of(eResrouceType.GuildWarTicket);
        return ticket;
    }

    public static void ShowRank(this List<SceneObject> marks, MilitaryType rank)
    {
        foreach (var (i, mark) in marks.Index()) mark.SetActive(i + 1 == (int)rank);
    }

    /// <summary>The picture that a player has chosen, on a card that is made at first.</summary>
    public static uHeroIcon ShowFace(ref uHeroIcon? card, Transform place, int image)
    {
        if (card == null) card = uHeroIcon.CreateUI(place, uItemCard.Size.Small)!;
        card.SetHeroPortrait(UnitSkinTable.GetData(image).Icon);
        return card;
    }

    public static List<HeroProfile> Fighters(List<HeroProfile>? slots) => slots?.FindAll(static hero => hero?.HeroId > 0) ?? [];

    /// <summary>Goes back to the first tab; where that is on already, nobody hears of it.</summary>
    public static void ShowFirst(this List<Toggle> tabs) => tabs[0].IsOn = true;
}

/// <summary>A recycling list that shows the rows it is given.</summary>
public abstract class WarList<TSlot, TRow> : uFrameListBase<TSlot>, ILook where TSlot : Component, new()
{
    [Ui] protected QelText emptyText_;

    protected List<TRow> list_ = [];

    protected virtual Words WhenEmpty => "War.nobody";

    /// <summary>Seen behind a list that may be short.</summary>
    protected virtual string? Place => null;

    Box ILook.Look()
    {
        var list = Column(ListOf<TSlot>(out scrollRectEx_, out grid_).OrEmpty(out emptyText_, WhenEmpty, "flag"));
        return Place is { } place ? list.Before(place, view: PictureKinds.LandmarkAtRight) : list;
    }

    public override void Refresh() => RefreshScroll();

    public void RefreshScroll()
    {
        emptyText_.ShowIf(list_.Count == 0);
        if (!scroll_.IsReady) return;
        scroll_.Clear();
        scroll_.SetScrollSize(list_.Count, false);
        scroll_.SetScrollPosition(0);
    }

    protected void Show(IEnumerable<TRow> rows)
    {
        list_ = [.. rows];
        RefreshScroll();
    }

    protected abstract void Fill(TSlot slot, TRow row, int index);

    protected override void OnMakeSlotComplete() => RefreshScroll();

    protected override void OnCallback_ScrollItemSetup(int index, TSlot item)
    {
        if (index < list_.Count) Fill(item, list_[index], index);
    }
}
