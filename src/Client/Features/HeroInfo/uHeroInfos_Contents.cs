/*
 * Creates the tabs of the hero details when they are first needed and shows or hides them as
 * announcements arrive. OnEnabled starts the listening and OnDisabled ends it, after hiding what
 * was built. A HeroInfoNotify creates and fills the chosen tab of an owned hero once. A
 * HeroBookHeroInfoNotify hides the book's tabs, then shows and fills the chosen one again on each
 * announcement. Both go through Made, which creates a tab only while its field is null.
 */
using Host;
using QelNotify.Lobby;
using static Kit;

/// <summary>Makes each tab of the details when it is first chosen. From then on those of an owned hero follow the announcements
/// themselves.</summary>
public class uHeroInfos_Contents : QelUIScenelet, ILook
{
    [Ui] private Transform tabs_;

    private uHeroInfos_HeroInfos? heroInfos_;
    private uHeroDetails_Equipment? equips_;
    private uHeroInfos_Skills? skills_;
    private uHeroInfos_Skins? skins_;
    private uHeroInfos_Potential? potential_;
    /// <summary>
    /// Shared by both kinds of announcement: an owned hero fills it with Init, the hero book with
    /// ShowUnit.
    /// </summary>
    private uHeroInfos_Story? story_;
    private uHeroInfos_HeroInfos_HeroBook? heroBook_heroInfos_;
    private uHeroInfos_Skills_HeroBook? heroBook_heroSkills_;
    private uHeroInfos_Skins_HeroBook? heroBook_heroSkins_;

    Box ILook.Look() => Place(out tabs_);

    protected override void OnEnabled()
    {
        Listen<HeroInfoNotify>(OnHeroInfoNotify);
        Listen<HeroBookHeroInfoNotify>(OnHeroBookHeroInfoNotify);
    }

    protected override void OnDisabled()
    {
        // Hides story_ as well, which is why the loop below leaves it out.
        HideBookTabs();
        foreach (var tab in (ReadOnlySpan<HeroTab?>)[heroInfos_, equips_, skills_, skins_])
            if (tab != null) tab.SetWindow(false);
        if (potential_ != null) potential_.SetWindow(false);
        ListenNoMore();
    }

    private void OnHeroInfoNotify(HeroInfoNotify message)
    {
        if (message.Notify != HeroInfoNotify.eNotify.SelectMenu) return;
        // The null guards let a case run only while its tab doesn't exist. Choosing the skills a
        // second time matches no case, so Init isn't repeated.
        switch (message.HeroMenu)
        {
            case uHeroInfos.HeroInfos when heroInfos_ == null: Made(ref heroInfos_).Init(message.HeroId); break;
            case uHeroInfos.HeroEquips when equips_ == null: Made(ref equips_).Init(message.HeroId, message.Serial); break;
            case uHeroInfos.HeroSkills when skills_ == null: Made(ref skills_).Init(message.HeroId); break;
            case uHeroInfos.HeroSkins when skins_ == null: Made(ref skins_).Init(message.HeroId); break;
            case uHeroInfos.HeroPotential when potential_ == null: Made(ref potential_).Init(message.HeroId); break;
            case uHeroInfos.HeroStory when story_ == null: Made(ref story_).Init(message.HeroId); break;
        }
    }

    private void OnHeroBookHeroInfoNotify(HeroBookHeroInfoNotify message)
    {
        var (menu, unit) = (message.menuIdx_, message.unitIndex_);
        // Must come before the switch: it clears whichever book tab was open, and Made then
        // switches the chosen one back on.
        HideBookTabs();
        switch (menu)
        {
            case uHeroInfos.HeroBook_HeroInfos: Made(ref heroBook_heroInfos_).Init(unit); break;
            case uHeroInfos.HeroBook_HeroSkills: Made(ref heroBook_heroSkills_).Init(unit); break;
            case uHeroInfos.HeroBook_HeroSkins: Made(ref heroBook_heroSkins_).Init(unit); break;
            case uHeroInfos.HeroBook_HeroStory: Made(ref story_).ShowUnit(unit); break;
        }
        var stage = SHeroInfoView.Current;
        if (stage == null) return;
        // Skills need room to be seen.
        stage.HeroPoseRotation.selectedSkillTab_ = menu == uHeroInfos.HeroBook_HeroSkills;
        if (menu == uHeroInfos.HeroBook_HeroSkills) HeroPoseRotation.forceZoomOut();
        else HeroPoseRotation.forceZoomIn();
    }

    private void HideBookTabs()
    {
        foreach (var tab in (ReadOnlySpan<Component?>)[heroBook_heroInfos_, heroBook_heroSkills_, heroBook_heroSkins_])
            if (tab != null) tab.SceneObject.SetActive(false);
        if (story_ != null) story_.SetWindow(false);
    }

    /// <summary>
    /// Takes the field by reference so that the new tab is stored in it and found by the next call.
    /// An existing tab is switched on too, since HideBookTabs may have switched it off.
    /// </summary>
    private T Made<T>(ref T? tab) where T : Component
    {
        if (tab == null) tab = UIManager.CreateUIObject<T>(tabs_)!;
        tab.SceneObject.SetActive(true);
        return tab;
    }
}
