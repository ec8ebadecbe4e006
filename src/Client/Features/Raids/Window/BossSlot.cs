/*
 * Draws a boss as a list row and marks the chosen one. A derived slot builds its box with Frame,
 * fills it through ShowBoss or the single setters, and reports the choice through SetSelected.
 * Derived slots start listening in OnEnabled; OnDisabled here stops that and puts out the glint.
 */
using Host;
using Qel.Helpers;
using Qel.Shared;
using static Kit;

/// <summary>A line in a list of bosses: face, title and name. The chosen one has a golden rim.</summary>
public abstract class BossSlot : QelUIScenelet
{
    [Ui] protected Image background_;
    [Ui] private QelText bossTitle_, bossName_;
    [Ui] private ToggleBG toggleSelect_;
    [Ui] private SceneObject ground_;

    /// <summary>
    /// Made at the first SetSelected of a slot that names an effect, then reused; otherwise it
    /// stays null.
    /// </summary>
    private SwitchedEffect? glintSelect_;

    /// <summary>
    /// With null only the rim tells the chosen row.
    /// </summary>
    protected virtual GlintManager.eEffectTag? SelectEffect => null;

    public void SetSelected(bool isSelected)
    {
        toggleSelect_.OnToggle(isSelected);
        if (SelectEffect is { } tag) (glintSelect_ ??= new(tag)).Set(isSelected, background_.Transform);
    }

    public void SetBossTitleName(int titleIndex, int nameIndex) =>
        (bossTitle_.text, bossName_.text) = (titleIndex.zorLevelString(), nameIndex.zorLevelString());

    public void SetBossImage(string folder, string name) => QelIcon?.GetIcon(folder, name, background_);

    protected Box Frame(Action click, Box? mark = null) => Layers(
        Row(Space()).On("card").As(out ground_),
        Either(out toggleSelect_, Row(Space()).On("selected"), null),
        Row(Picture(out background_, size: 64).Framed(), Column(Note(out bossTitle_), Value(out bossName_)).Flush().Left().Grow(), mark)
            .Pad(12, 6)).Height(84).OnClick(click);

    protected void ShowBoss(DungeonType type, int bossIndex)
    {
        var (title, name) = (0, 0);
        RaidInfoHelper.GetDungeonTitleName(type, bossIndex, ref title, ref name);
        SetBossTitleName(title, name);
        // Where he is at home, each is known at a glance.
        var boss = RaidBoss.Of(RaidInfoHelper.GetDungeonIndex(type, bossIndex, 0));
        background_.Sprite = PictureKinds.SquareFace.At(boss.Dungeon.DungeonResources, boss.Unit.Skin);
        Looks.Panel(ground_, BossColours.CardOf(boss.Dungeon));
    }

    protected override void OnDisabled()
    {
        ListenNoMore();
        // The glint is put out here, so a hidden row does not keep it; the next SetSelected
        // decides anew.
        glintSelect_?.Set(false, background_.Transform);
    }
}
