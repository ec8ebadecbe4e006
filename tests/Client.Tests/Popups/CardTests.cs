/*
 * Checks what an item card shows for heroes, items, prizes and stage drops, and how it takes
 * touches. The constructor puts a small and a large card into one window, and the tests fill them
 * through uItemCardFunc or the card's own methods. The helpers then look up parts of the card by
 * object name, so renaming a part in the card's layout breaks these tests. Portraits arrive some
 * steps after they are asked for, which is why tests that look at pictures call Step first.
 */
using Host;
using Qel.Shared;

namespace Client.Tests.Popups;

/// <summary>Cards of a player who has one hero of each kind, with the sample world's tables.</summary>
public class CardTests : SampleWorld
{
    private readonly uItemCard small, large;

    public CardTests()
    {
        // Icons belong to the window that a card stands in.
        var window = new SceneObject("window", UIManager.instance!.SafeArea!.SceneObject, ui: true);
        // The cards are created beneath this component, so it has to be there before them.
        window.AddComponent<UIBase>();
        small = uItemCard.CreateUI(window.Transform, uItemCard.Size.Small)!;
        // Medium is asked for on purpose: the card that comes back reports Large.
        large = uItemCard.CreateUI(window.Transform, uItemCard.Size.Medium)!;
    }

    /// <summary>
    /// Hidden parts are searched too, and the first match wins. A missing part gives null, which
    /// Shows treats as not shown while Text and Stars fail on it.
    /// </summary>
    private static SceneObject? Find(uItemCard card, string name) =>
        card.GetComponentsInChildren<Transform>(includeInactive: true).FirstOrDefault(t => t.Name == name)?.SceneObject;

    /// <summary>
    /// A part is seen when it and its parents are active and its graphic, if it has one, is
    /// enabled. Checking just one of the two would miss parts that are hidden the other way.
    /// </summary>
    private static bool Shows(uItemCard card, string name) => Find(card, name) is { ActiveInHierarchy: true } o && o.GetComponent<Graphic>() is not { Enabled: false };

    private static string Text(uItemCard card, string name) => Find(card, name)!.GetComponentInChildren<QelText>(includeInactive: true)!.text;

    /// <summary>
    /// Counts the stars' own switches, so the result doesn't depend on whether the grid itself is
    /// visible.
    /// </summary>
    private static int Stars(uItemCard card, string grid) => Find(card, grid)!.Transform.Children.Count(static s => s.SceneObject.ActiveSelf);

    [Fact]
    public void There_is_no_medium_card() => Assert.Equal(uItemCard.Size.Large, large.IconSize);

    [Fact]
    public void A_hero_shows_what_he_has_become()
    {
        var hero = Qel.Objects.Hero.MakeHero(new Hero { HeroId = 900, Unit = 207, Level = 31, Evolve = 5, Upgrade = 8, Rank = 3 })!;
        uItemCardFunc.InitHero(small, hero, false);
        Assert.Equal((900, "Lv.31"), (small.ID, Text(small, "textLevel_")));
        // The stars are one image that is 18 wide per star, so Evolve 5 gives 90.
        Assert.Equal(5 * 18, Find(small, "imgStars_")!.Rect.Width);
        // The first grid holds 6 of the upgrades and the rest run over into the second: 8 = 6 + 2.
        Assert.Equal((6, 2), (Stars(small, "transcendStarGrid_"), Stars(small, "limitTranscendStarGrid_")));
        Assert.True(Shows(small, "rankObject"));
        Assert.False(Shows(small, "textCount_"));

        // A card is used again for other contents, so a reset has to clear the stars, rank and
        // level of the hero before.
        small.SetItemReset();
        Assert.Equal((0, 0), (Stars(small, "transcendStarGrid_"), Stars(small, "limitTranscendStarGrid_")));
        Assert.False(Shows(small, "rankObject") || Shows(small, "textLevel_"));
    }

    [Fact]
    public void A_plain_thing_of_an_event_keeps_the_stars_that_tell_it_from_its_like()
    {
        var prize = Templates.Get<PrizeLists.StepPrize>().Copy(small.Transform.Parent!.SceneObject).GetComponent<PrizeLists.StepPrize>()!;
        // Tier 1 with 3 stars is the plain kind that is meant; its star image must be 3 * 18 = 54
        // wide.
        prize.Init(new(ItemTable.table_.Values.First(static row => row is { ItemTier: 1, ItemStar: 3 }).Index, 1));
        Assert.Equal(3 * 18, Find(prize.GetComponentInChildren<uItemCard>()!, "imgStars_")!.Rect.Width);
    }

    [Fact]
    public void What_the_first_win_brings_leads_the_drops_of_a_stage_even_if_it_is_gold()
    {
        // Looks for an uncleared stage with an index from 10000 to 19999 whose first win brings
        // gold. It must be uncleared for the first reward to be still ahead, and gold is the case
        // that could get lost among ordinary drops.
        int stage = DungeonTable.table_.Values.First(static row =>
            row.Index / 10000 == 1 && !Qel.Logics.Dungeon.instance.IsCleared(row.Index)
            && Qel.Helpers.ItemHelper.GetDungeonDropTable(row)?.FirstWinItemIndex == ItemCode.Gold).Index;
        var line = UIManager.CreateUIObject<uChapterRewardInfo_StageSlot>(small.Transform.Parent!)!;
        line.Init(stage, everywhere: []);
        var cards = line.GetComponentsInChildren<uItemCard>();
        Assert.True(cards.Length > 2);
        // More than two cards are required above, so this proves that the mark is on the first one
        // and missing on the others.
        Assert.Equal([cards[0]], cards.Where(static card => Shows(card, "firstReward")));
    }

    [Fact]
    public void A_card_keeps_nothing_of_the_hero_before()
    {
        // A long is the id of a hero the player owns; an int, as in the book test below, is a unit
        // number. Dropping the L would pick the other overload.
        uItemCardFunc.InitHero(large, 1L, false);
        Assert.NotEqual("", Text(large, "textName_"));
        uItemCardFunc.InitItem(large, 9999, 1);
        Assert.Equal(("", ""), (Text(large, "textName_"), Text(large, "textNickName_")));
        foreach (var card in (uItemCard[])[small, large])
        {
            uItemCardFunc.InitHero(card, 2L, false);
            // The portrait asked for just before may still be on its way. The ten steps give it
            // time to arrive, and it must not show itself again.
            card.SetNonePortrait();
            Step(10);
            Assert.False(Shows(card, "imgPortrait_"));
        }
    }

    [Fact]
    public void A_hero_whom_the_player_doesnt_own_has_no_card()
    {
        // No owned hero has this id, so the whole card is switched off instead of showing an empty
        // frame.
        uItemCardFunc.InitHero(small, 123456L, false);
        Assert.False(small.SceneObject.ActiveSelf);
    }

    [Theory]
    [InlineData(305, true, 4)]
    [InlineData(103, true, 3)]
    [InlineData(305, false, 4)]
    public void The_book_shows_no_more_stars_than_a_hero_can_begin_with(int unit, bool most, int stars)
    {
        uItemCardFunc.InitHero(small, unit, most);
        int tier = UnitTable.GetData(unit).Tier;
        // With most set, the width gives the highest number of stars to begin with, 4 for unit
        // 305. Otherwise it follows the Tier in the unit's row.
        Assert.Equal(most ? stars : tier, Find(small, "imgStars_")!.Rect.Width / 18);
    }

    [Fact]
    public void Given_sapphires_are_marked_and_a_costume_shows_its_hero()
    {
        uItemCardFunc.InitItem(small, 9965, 0);
        Assert.True(Shows(small, "freeTag_"));
        // A count of 0 is not written, while the 2 below is.
        Assert.False(Shows(small, "textCount_"));
        uItemCardFunc.InitItem(small, 41011, 2);
        Step(5);
        Assert.False(Shows(small, "freeTag_"));
        Assert.Equal("2", Text(small, "textCount_"));
        // The costume's picture is a hero portrait, told by the folder its name begins with. It
        // also has to clear the tag that the sapphires left.
        Assert.StartsWith(PictureKind.Folder, Find(small, "imgPortrait_")!.GetComponent<Image>()!.Sprite!.Name);
    }

    [Theory]
    [InlineData(0.4f, "0%")]
    [InlineData(250, "100%")]
    public void A_probability_is_a_whole_number_of_percent(float prob, string text)
    {
        // 0.4 becomes 0% and is still written, and 250 is held at 100%. An exact 0 hides the text.
        small.SetProb(prob);
        Assert.Equal(text, Text(small, "probText_"));
        small.SetProb(0);
        Assert.False(Shows(small, "probText_"));
    }

    [Fact]
    public void The_last_portrait_that_was_asked_for_stays()
    {
        large.SetHeroPortrait(101);
        // The second request comes before the first picture is in place, so a late arrival of unit
        // 101 must not replace 207.
        large.SetHeroPortrait(207);
        Step(10);
        Assert.Equal(PictureKinds.HeroCard.Of(UnitSkinTable.GetData(207).Model).Name, Find(large, "imgPortrait_")!.GetComponent<Image>()!.Sprite!.Name);
    }

    [Fact]
    public void Only_a_card_with_a_deed_takes_touches()
    {
        int below = 0, card = 0;
        var row = new SceneObject("row", small.Transform.Parent!.SceneObject, ui: true);
        row.AddComponent<Image>();
        row.AddComponent<Button>().OnClick.Add(() => below++);
        // The card now lies inside a row that is a button itself. Without a deed the click goes
        // through to the row; with one the card takes it and the row hears nothing, so both
        // counters end at 1.
        small.Transform.SetParent(row.Transform, keepWorldPlace: false);
        Click(small);
        small.onClick_ = () => card++;
        Click(small);
        Assert.Equal((1, 1), (below, card));
    }
}
