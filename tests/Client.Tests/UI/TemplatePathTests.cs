/*
 * Checks how a class or a path leads to a template. The path tests ask UIPrefabPath and
 * UILocalization directly, while the others create objects through UIManager or compare the list
 * in Templates with the entries in UILoadInfo. Windows put at a path by the base class show which
 * source of elements wins.
 */
using DesignConfig;
using Host;

namespace Client.Tests.UI;

public class TemplatePathTests : WindowWorld
{
    /// <summary>
    /// It carries no template of its own, so its paths can be found by the name of the class alone.
    /// </summary>
    private sealed class uItemCard;

    [Theory]
    [InlineData(0, "uis/kor/common/item_card_small_new")]
    [InlineData(6, "uis/kor/common/item_card_gacha_reverse")]
    [InlineData(7, "")]
    public void A_class_may_have_several_templates(int index, string path)
    {
        // An index beyond the known templates, here 7, gives an empty path and logs an error
        // instead of throwing.
        Assert.Equal(path, UIPrefabPath.GetPrefabPath<uItemCard>(index));
        Assert.Equal(path == "", Errors.Any());
    }

    [Theory]
    [InlineData("uis/kor/lobby/town_lobby", "uis/twn/lobby/town_lobby")]
    [InlineData("UI/kor/popup_common", "UI/twn/popup_common")]
    [InlineData("map/eventdata/dice", "map/eventdata/twn/dice")]
    [InlineData("sound/Cantor", "sound/Cantor")]
    public void Another_edition_has_its_own_folders(string path, string there)
    {
        // Before the edition is changed a path comes back as it is. Afterwards "kor" is exchanged
        // for "twn", a map path gets the folder inserted before its last part, and a sound path
        // stays the same.
        Assert.Equal(path, UILocalization.GetLocalizePath(path));
        GlobalDataConfig.Config.resourceLocalizeType_ = eResourceLocalizeType.twn;
        Assert.Equal(there, UILocalization.GetLocalizePath(path));
    }

    [Template("uis/kor/common/item_card_small_new")]
    private sealed class uQuest_HeroSlot : Component, ILook
    {
        [Ui] public Image icon_ = null!;
        Box ILook.Look() => Kit.Picture(out icon_);
    }

    /// <summary>Has no elements of its own and is put onto whatever the path holds.</summary>
    private sealed class uHeroInfos_HeroSlot : Component;

    [Fact]
    public void Classes_that_share_a_path_get_their_own_elements()
    {
        Put<TestWindow>("uis/kor/common/item_card_small_new");
        // The path holds a TestWindow, yet icon_ is filled, so the class's own Look goes before
        // what was put at the path.
        Assert.NotNull(UIManager.CreateUIObject<uQuest_HeroSlot>()!.icon_);
        Assert.NotNull(UIManager.CreateUIObject<uHeroInfos_HeroSlot>()!.GetComponent<TestWindow>());
    }

    [Fact]
    public void Every_class_with_a_template_stands_at_the_path_of_its_name()
    {
        // No kind of window is bound to these; only the gallery shows them.
        Type[] unbound = [typeof(uCashShop), typeof(uHeroInfos_Combine), typeof(uHeroInfos_Upgrade), typeof(uEventPopup_SummerEvent)];
        foreach (string path in Templates.Paths)
        {
            var type = Templates.TypeOf(path)!;
            if (unbound.Contains(type)) continue;
            // Templates that aren't windows are passed over, and case is ignored in the
            // comparison.
            if (type.IsSubclassOf(typeof(UIBase))) Assert.Contains(UILoadInfo.uiParam.Values, w => w.path.Equals(path, StringComparison.OrdinalIgnoreCase));
        }
    }
}
