using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>Pieces that the screens of the guild war share.</summary>
internal static class WarLooks
{
    public static readonly Color Ours = Color.Hex("5CC8FF"), Theirs = Color.Hex("FF6B6B"), Won = Color.Hex("7BE495");

    /// <summary>The first of them on a slip of parchment.</summary>
    public static readonly Color OursOnPaper = Color.Hex("1F69B0");

    /// <summary>What its windows are dyed in; see <see cref="SheetDye"/>.</summary>
    public const string Colour = "ember";

    /// <summary>That of the panels over its green field.</summary>
    public const string FieldColour = "night";

    /// <summary>Above the titles of its windows, each with its own pair: see <see cref="Kit.Crowned"/>.</summary>
    public const string Attackers = "meadow_ramparts/calling:m_knight_fire_101+calling:m_guard_light_104";
    public const string Winners = "meadow_hill/waving:m_guard_fire_106+glad:m_priest_fire_407";
    public const string Entrants = "meadow_targets/proud:m_knight_water_107+waving:m_guard_fire_106";
    public const string Guards = "meadow_ramparts/proud:m_guard_wood_108+proud:m_knight_wood_103";
    public const string Students = "meadow_targets/telling:m_mage_light_308+conjuring:m_mage_water_301";
    public const string Leaders = "hall_maps/telling:m_mage_dark_304+proud:m_lancer_water_204";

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

    protected virtual Words Emptiness => "War.nobody";

    /// <summary>Seen behind a list that may be short.</summary>
    protected virtual string? Place => null;

    Box ILook.Look()
    {
        var list = Column(ListOf<TSlot>(out scrollRectEx_, out grid_).OrEmpty(out emptyText_, Emptiness, "flag"));
        return Place is { } place ? list.Before(place, view: Looks.LargeView) : list;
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
