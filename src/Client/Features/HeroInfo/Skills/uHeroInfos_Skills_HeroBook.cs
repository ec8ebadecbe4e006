using Host;
using Qel.Consts;
using Qel.Shared;
using static HeroScreens;
using static Kit;
using Hero = Qel.Objects.Hero;

/// <summary>The skills of a hero of the book, to read and to watch.</summary>
[Template("uis/kor/lobby/herodetailinfo_skill_herobook")]
public class uHeroInfos_Skills_HeroBook : Component, ILook
{
    [Ui] private ScrollRectEx scrollRect_;
    [Ui] private List<uHeroInfos_HeroBook_SkillSlot> skillSlots_;
    [Ui] private uHeroInfos_HeroBook_PreviewSlots previewSlots_;
    [Ui] private SceneObject frame_, back_;

    private int unitIndex_;

    Box ILook.Look() => Layers(
        Column(Scroll(out scrollRect_, Several(out skillSlots_, uHeroInfos_Skills.SkillCount)),
            Buttons(Button(OnPreviewSkill, "HeroInfo.preview").WithIcon("play"))).As(out frame_),
        Column(Widget(out previewSlots_).Grow(), Buttons(Button(OnBackToSkillList, "HeroInfo.toList").Neutral())).Hidden().As(out back_));

    public void Init(int unitIndex)
    {
        unitIndex_ = unitIndex;
        OnBackToSkillList();
        if (uHeroInfos_HeroInfos_HeroBook.BookHero(unitIndex) is not { } hero)
        {
            QelDebug.LogError($"MakeHero failed (UnitTable.Index: {unitIndex})");
            return;
        }
        hero.CalcHeroStatus();
        foreach (var (slot, place) in skillSlots_.Zip(SkillPlaces.Of(hero.UnitTable).OrderBy(static place => place.Position)))
            slot.Init(hero, place.Skill);
        ScrollTo(scrollRect_, null);
    }

    public void OnPreviewSkill()
    {
        frame_.SetActive(false);
        back_.SetActive(true);
        previewSlots_.Init(unitIndex_, uHeroInfos_Skins_HeroBook.SkinOnStage(unitIndex_));
    }

    public void OnBackToSkillList()
    {
        frame_.SetActive(true);
        back_.SetActive(false);
    }
}

public class uHeroInfos_HeroBook_SkillSlot : SkillLine, ILook
{
    [Ui] private SceneObject play_;

    private UnitTable? unit;
    private int skillIndex_;

    Box ILook.Look() => Head(IconButton("play", OnClick).Size(40).As(out play_)).On("card").Padded();

    public void Init(Hero hero, int skillIndex)
    {
        (unit, skillIndex_) = (hero.UnitTable, skillIndex);
        SceneObject.SetActive(SkillTable.table_.FindData(skillIndex) is not null);
        if (!SceneObject.ActiveSelf) return;
        play_.SetActive(SkillKinds.CanPlay(skillIndex));
        ShowKind(unit, skillIndex);
        panelCurrent_.Init(hero, new Skill { Id = skillIndex, Level = 1 }, 1, isUnlocked: true);
    }

    public void OnClick() => SkillKinds.Play(unit!, skillIndex_);
}

public class uHeroInfos_HeroBook_PreviewSlots : QelUIScenelet, ILook
{
    private const int Shown = 3;
    private const float PictureWidth = 456;

    [Ui] private Image heroIcon_;
    [Ui] private Image[] icons_;
    [Ui] private QelText[] names_;
    [Ui] private SceneObject[] buttons_;

    private UnitTable? unit_;

    Box ILook.Look()
    {
        (icons_, names_) = (new Image[Shown], new QelText[Shown]);
        return Column(
                HeroScene(out heroIcon_, PictureWidth),
                Row(
                        Several(
                            out buttons_,
                            Shown,
                            (out button, i) =>
                                Plate(
                                        Picture(out icons_[i], size: 72),
                                        Button(null, out names_[i], "HeroInfo.preview").OnClick(OnSkill, i).Width(150)
                                    )
                                    .As(out button)
                        )
                    )
                    .Center()
            )
            .Loose()
            .Center();
    }

    protected override void OnEnabled() => MakeRoom(true);

    protected override void OnDisabled() => MakeRoom(false);

    private static void MakeRoom(bool isOn)
    {
        if (SHeroInfoView.Current != null) SHeroInfoView.Current.OnPreviewSkill(isOn);
    }

    public void Init(int unit, int skin)
    {
        unit_ = UnitTable.GetData(unit);
        for (int i = 0; i < Shown; i++)
        {
            var row = SkillTable.table_.FindData(SkillPlaces.Of(unit_)[i].Skill);
            buttons_[i].SetActive(row is not null);
            if (row is null) continue;
            QelIcon?.GetIcon(row.SkillIconFolder, row.Picture(), icons_[i]);
            names_[i].text = SkillKinds.NameOf(unit_, row.Index);
        }
        heroIcon_.Sprite = HeroHomes.Scene(unit, skin);
    }

    public void OnSkill(int place) => SkillKinds.Play(unit_!, SkillPlaces.Of(unit_!)[place].Skill);
}
