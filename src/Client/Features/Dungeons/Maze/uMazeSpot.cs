/*
 * Keeps a marker over a spot of the map. Init ties it to a table row and to the spot's state in
 * Maze.instance, hides its tags and sets the model of whoever waits there; ShowAction, called
 * later by the reveal, shows the tags, the lights and the player's own model. A click stores the
 * pick in Maze.instance and broadcasts MazeSpotSelect. On each late frame the marker's position is
 * refreshed, so it stays with its spot while the map moves.
 */
using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using Rendering;
using static GlintManager.eEffectTag;
using static Kit;
using Maze = Qel.Logics.Maze;

/// <summary>Follows a spot of the map, puts whoever waits there onto it, and picks it when it is clicked.</summary>
[Template("uis/kor/lobby/mazespot")]
public class uMazeSpot : uTransSpot, ILook
{
    private const int goldFormatIndex = 3658, BossText = 1348;

    // Angles by which the map tells its models how to look.
    private const float Marked = 90, Hidden = 270;

    private const float ShadeWidth = 190, NameWidth = 196, NameHeight = 32, NameAbove = 30;

    /// <summary>The ways that lead on begin at the right of the player's floor, so his name lies at its left.</summary>
    private const float OwnNameAside = -92;

    private static readonly Color inviting = Color.Hex("2FB4A8");

    [Ui] private Image buttonImage_, namePlate_;
    [Ui] private SceneObject bossTag_, pvpTag_, pcTag_, nameTag_, eventTag_, clearTag_, closedTag_, openTag_;
    [Ui] private QelText eventGold_, tagName_;

    private Qel.Objects.MazeSpot? mazeSpot_;
    /// <summary>
    /// Set by Init, which must run before ShowAction.
    /// </summary>
    private SMazeView map = null!;

    public MazeSpotTable? SpotTable { get; private set; }
    public bool IsClear => mazeSpot_ is { IsClear: true };
    public bool IsOpen => mazeSpot_ is { IsOpen: true };
    /// <summary>
    /// False without a row, since null equals no id.
    /// </summary>
    public bool HoldsPlayer => SpotTable?.Index == Maze.instance.LastClearId;

    /// <summary>
    /// Needs a row: SpotTable is taken as present, so callers check it first.
    /// </summary>
    private MazeDummyParty? Guard => Maze.instance.GetPvpSpotData(SpotTable!.Index);

    /// <summary>
    /// The touch box is invisible but takes the clicks; the tags begin hidden until ShowAction
    /// decides.
    /// </summary>
    Box ILook.Look() =>
        new Box("spot")
            .Width(190)
            .Height(220)
            .Over(new Box("touch").Width(150).Height(170).As(out buttonImage_).Tint(Color.Clear).OnClick(OnEnter))
            .Over(InShade("check", 52).As(out clearTag_).Hidden())
            .Over(InShade("lock", 40).As(out closedTag_).Hidden())
            .Over(Tag(Note(out eventGold_)).As(out eventTag_).Hidden(), Alignment.LowerCenter, inset: -4)
            .Over(
                Row(
                        Picture("sword", 22).As(out bossTag_),
                        Picture("helmet", 22).As(out pvpTag_),
                        Picture("flag", 22).As(out pcTag_),
                        Label(out tagName_),
                        Picture("next", 18).As(out openTag_)
                    )
                    .On("pill")
                    .Tight()
                    .Center()
                    .Width(NameWidth)
                    .Height(NameHeight)
                    .As(out namePlate_)
                    .As(out nameTag_)
                    .Hidden(),
                Alignment.LowerCenter,
                inset: NameAbove
            );

    /// <summary>A sign on a floor that can't be entered, which has lost its light.</summary>
    private static Box InShade(string sign, float size)
    {
        // The shade is 190 wide and about 125 high, and lets clicks through to the touch box
        // beneath it.
        var shade = new Box("shade").As(out Image dark).At(Alignment.MiddleCenter, 0, 0, ShadeWidth, ShadeWidth * 0.66f);
        (dark.Sprite, dark.Color, dark.RaycastTarget) = ("particle/blob", Theme.Ink with { A = 0.6f }, false);
        return Place(shade, Picture(sign, size).At(Alignment.MiddleCenter, 0, 0, size, size)).Size(size);
    }

    /// <param name="row">None hides it.</param>
    public void Init(MazeSpotTable? row, int position, SMazeView view)
    {
        (SpotTable, map, mazeSpot_) = (row, view, Maze.instance.MazeSpotObjectList.ElementAtOrDefault(position));
        SceneObject.SetActive(row is not null);
        if (row is null || view.GetSpotTransform(row.SpotPosition) is not { } place) return;
        SceneObject.Name = $"spot{row.Index}";
        // Only open spots can be clicked; SelectSpotAuto calls OnEnter directly.
        buttonImage_.SceneObject.SetActive(IsOpen);
        foreach (var tag in (ReadOnlySpan<SceneObject>)[nameTag_, eventTag_, clearTag_, closedTag_, openTag_]) tag.SetActive(false);
        Init(place);
        // A cleared spot gets no waiting figure; the player's model is set in ShowAction.
        if (!IsClear) SetModel(row, place);
    }

    public void ShowAction()
    {
        if (SpotTable is not { } row || spotObjectTransform == null) return;
        var place = spotObjectTransform!;
        // Clearing a spot ends both, and a player's spot without guard data counts as unguarded,
        // which is why Guard! is used below only behind isGuarded.
        bool isBoss = !IsClear && row.eSpotType == SpotType.Boss,
            isGuarded = !IsClear && row.eSpotType == SpotType.Player && Guard is not null;
        bossTag_.SetActive(isBoss);
        pvpTag_.SetActive(isGuarded);
        pcTag_.SetActive(HoldsPlayer);
        clearTag_.SetActive(IsClear && !HoldsPlayer);
        openTag_.SetActive(IsOpen);
        // The lock is for monsters and players alone, so a closed boss or event spot goes without.
        closedTag_.SetActive(!IsClear && !IsOpen && row.eSpotType is (SpotType.Monster or SpotType.Player));
        (namePlate_.Sprite, namePlate_.Color) = IsOpen ? ("panel/dyed", inviting) : ("panel/pill", Color.White);
        var around = nameTag_.Transform.Parent!.SceneObject.Rect;
        // Both edges move by the same amount, so the width stays: with -92, the left offset is -62
        // instead of 30 and the right one -122 instead of -30.
        float aside = HoldsPlayer ? OwnNameAside : 0;
        (around.OffsetMin, around.OffsetMax) = (new(aside + NameAbove, NameAbove), new(aside - NameAbove, -NameAbove));
        nameTag_.SetActive(HoldsPlayer || isBoss || IsOpen);
        eventTag_.SetActive(isGuarded && Guard!.Event == 1);
        eventGold_.text = string.Format(goldFormatIndex.zorSystemString(), Utill.GetNumericString(row.PlayerNPCRewardGold));
        // The first that fits wins: the player's own name, the boss, the guard, the spot. NameOf
        // handles made-up guards: with Id -1234 and nickname "1234", text 1234 is shown.
        tagName_.text = HoldsPlayer ? Qel.Logics.User.instance.Nickname.AsPlain()
            : isBoss ? BossText.zorSystemString()
            : isGuarded ? NameOf(Guard!.PlayerProfile?.UserProfile)
            : row.SpotName.zorLevelString();

        if (HoldsPlayer)
        {
            if (Qel.Logics.Hero.instance.GetHero(Qel.Logics.User.instance.LeaderHeroId) is { } leader)
                map.SetModel(leader.Skin, place, Marked);
            // The ways on are marked only while a move is left to take them.
            if (Maze.instance.MoveCount > 0)
                map.mazeMapInfo!.SetLinkFloor(row.SpotPosition);
        }
        else if (IsClear)
            Light(MazeCleared);
        else if (IsOpen)
            Light(
                MazeAble,
                row.eSpotType switch
                {
                    SpotType.Player => MazeBossBlue,
                    SpotType.Boss => MazeBossRed,
                    _ => MazeOpen,
                }
            );
        // The appearing effects are for spots where a model stands, even an inactive one; a bare
        // floor ends here.
        if (place.GetComponentInChildren<KnightObject>(includeInactive: true) == null) return;
        Light(MazeSpawn);
        map.ApplyDissolve(place);
    }

    public void OnEnter()
    {
        if (SpotTable is not { } row) return;
        (Maze.instance.MazeSpotId, Maze.instance.CurrentDungeonTable) = (row.Index, DungeonTable.GetData(row.DungeonIndex));
        // The pick must be stored by the time a listener opens the panel, as uMaze.OnEnter reads
        // CurrentDungeonTable from it.
        MazeSpotSelect.TempInstance.selectSpotIndex = row.Index;
        MazeSpotSelect.TempInstance.BroadCast();
    }

    protected override void OnLateFrame() => RefreshPosition();

    /// <summary>A made-up opponent has the number of a text for a name.</summary>
    private static string NameOf(UserProfile? guard) =>
        guard is { Id: < 0 } && guard.Nickname == $"{-guard.Id}" ? ((int)-guard.Id).zorLevelString() : guard?.Nickname.AsPlain() ?? "";

    private void SetModel(MazeSpotTable row, Transform place)
    {
        var level = BattleLevelTable.GetData(row.DungeonIndex);
        // A boss stands in sight from the start; a monster or guard appears only when the spot is
        // open. 0 means no unit, which leaves the spot empty or, for an event, gives it the
        // question model.
        int unit = row.eSpotType switch
        {
            SpotType.Boss => level.MonIdx1,
            SpotType.Monster when IsOpen => level.MonIdx4,
            SpotType.Player when IsOpen => Guard?.PlayerProfile?.HeroProfiles?.Find(static hero => hero?.HeroId > 0)?.Unit ?? 0,
            _ => 0,
        };
        if (unit > 0) map.SetModel(UnitTable.GetData(unit).Skin, place, Hidden);
        else if (row.eSpotType == SpotType.Event) map.SetQuestionModel(place);
    }

    /// <summary>The map takes them back when it is set up again.</summary>
    private void Light(params ReadOnlySpan<GlintManager.eEffectTag> effects)
    {
        // One above the window's own sorting order, so the glow isn't hidden behind it.
        foreach (var effect in effects)
            GlintManager.GetGlintOnSortingOrder(true, effect, ParentUIBase!.SortingOrder + 1, spotObjectTransform, out _, true);
    }
}
