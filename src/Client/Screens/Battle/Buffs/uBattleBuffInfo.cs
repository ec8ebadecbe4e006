using Host;
using QelNotify.Battle;
using SkillSystem;
using SkillInfo = Qel.Objects.SkillInfo;
using static Kit;

/// <summary>What works on the party all the time, and on each hero and enemy at the moment. The battle goes on beside it.</summary>
[Template("uis/kor/battle/battle_buff_info"), Window(eUIType.battle_BuffInfo)]
public partial class uBattleBuffInfo : UIBase, ILook
{
    public enum TabType { Default, Ally, Enemy }

    public enum BasicEffectType { Mastery, Formation, Maze, GuildSkill, LearningBook, RelationShip, Max }

    private const float MostHeight = 480, PanelWidth = 364, Beside = 30;

    [Ui] private CanvasGroup battleHideCanvas_;
    [Ui] private List<Toggle> tabs_;
    [Ui] private ScrollRectEx list_;
    [Ui] private SceneObject empty_;

    private readonly List<uBattleBuff_BaseInfo> baseEffectList_ = [];
    private readonly List<uBattleBuff_HeroInfo> unitEffectList_ = [];
    private readonly HashSet<ZORBattleObject> unfolded = [];
    private TabType eTabType_;

    public uBattleBuffInfo() => layer_ = eUILayer.layer2;

    /// <summary>How much of the picture it covers, from the left. The camera of a fight keeps everybody beside it.</summary>
    public static float Covers =>
        UIManager.GetUI(eUIType.battle_BuffInfo) is { IsShow: true } ? (PanelWidth + Beside) / UIManager.ScreenWidth : 0;

    /// <summary>The skills that a group gives the player's party in this battle.</summary>
    public static List<SkillInfo> SkillsOf(BasicEffectType type)
    {
        if (BattleSystem.BattleGame.Instance is not { SkillSystem: { } skills }) return [];
        long me = Qel.Logics.User.MyId;
        var own = BattleHeroManager.instance!.AliveObjects.Find(static hero => hero.IsMyHero);
        int party = own == null ? 0 : own.BattleActor.Param.PartyIndex;
        var player = Qel.Logics.Battle.instance.GetUser(me, party);
        IEnumerable<SkillInfo>? found = type switch
        {
            BasicEffectType.Formation => player?.BattleArraySkills.OrderBy(static line => line.Key).Select(static line => line.Value),
            BasicEffectType.GuildSkill => player?.GetGuildSkillList(),
            BasicEffectType.LearningBook => player?.GetLearningBookSkillList(),
            BasicEffectType.Mastery => OfOneLevel(player?.GetMasteryList()),
            BasicEffectType.Maze => OfOneLevel(skills.AuraSystem.GetContentsSkillList(me, ContentAuraType.Maze)),
            _ => null,
        };
        return [.. (found ?? []).Where(static skill => skill is { skillIndex: > 0, skillLevel: > 0 })];

        static IEnumerable<SkillInfo>? OfOneLevel(List<int>? skills) =>
            skills?.Select(static key => new SkillInfo { skillIndex = key, skillLevel = 1 });
    }

    public static bool IsValid(BasicEffectType type) => SkillsOf(type).Count > 0;

    public override void OnShowUI()
    {
        base.OnShowUI();
        Listen<BattleHideUI>(message => ShowPanel(!message.isHideUI));
        Listen<RefreshBuffInfo>(_ => SetContents());
        ShowPanel(true);
        tabs_[(int)eTabType_].IsOn = true;
        SetContents();
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        ShowBuffDefaultButton.TempInstance.isShow = true;
        ShowBuffDefaultButton.TempInstance.BroadCast();
        base.OnHideUI();
    }

    public override eUIBackProcess OnProcessBackButton() => CloseOnBack();
    public void OnClose() => UIManager.CloseUI(this);

    public void OnClickTabButton(int index)
    {
        eTabType_ = (TabType)index;
        SetContents();
    }

    public void SetContents()
    {
        List<BasicEffectType> groups = eTabType_ == TabType.Default ? [.. Enum.GetValues<BasicEffectType>().Where(IsValid)] : [];
        var units = Units();
        BuffLists.Fill(baseEffectList_, list_.Content!, groups, static (entry, group) => entry.Init(group));
        BuffLists.Fill(unitEffectList_, list_.Content!, units, (entry, unit) => entry.Init(unit, unfolded));
        empty_.SetActive(groups.Count + units.Count == 0);
    }

    Box ILook.Look()
    {
        var look = OpenPage(
            Row(
                    Column(
                            Row(Tabs(out tabs_, OnClickTabButton, ["default", "ally", "enemy"]), IconButton("close", OnClose)),
                            Scroll(out list_).OrEmpty(out empty_, "none")
                        )
                        .On("window")
                        .InLightTheme()
                        .Padded()
                        .Width(PanelWidth)
                        .Height(MostHeight)
                        .As(out FitsList fits)
                        .As(out battleHideCanvas_),
                    Space()
                )
                .Top(),
            Space()
        );
        // The window covers no more of the battle than it has lines for.
        (fits.full, fits.tabsHoldSameLines) = (MostHeight, true);
        return look;
    }

    private void ShowPanel(bool shown) => (battleHideCanvas_.BlocksInput, battleHideCanvas_.Alpha) = (shown, shown ? 1 : 0);

    private List<ZORBattleObject> Units() => BattleSystem.BattleGame.Instance == null ? [] : eTabType_ switch
    {
        TabType.Ally => BattleHeroManager.instance!.AliveObjects,
        TabType.Enemy when BattleContents.IsAgainstHeroes(BattleContents.Current) => BattlePVPHeroManager.instance!.AliveObjects,
        TabType.Enemy => BattleMonsterManager.instance!.AliveObjects,
        _ => [],
    };
}

internal static class BuffLists
{
    /// <summary>One entry for each thing: missing ones are made, spare ones hidden.</summary>
    public static void Fill<TEntry, T>(List<TEntry> entries, Transform parent, List<T> things, Action<TEntry, T> show)
        where TEntry : Component
    {
        while (entries.Count < things.Count) entries.Add(UIManager.CreateUIObject<TEntry>(parent)!);
        for (int i = 0; i < entries.Count; i++)
        {
            entries[i].SceneObject.SetActive(i < things.Count);
            if (i < things.Count) show(entries[i], things[i]);
        }
    }
}
