using System.Collections;
using System.Numerics;
using Host;
using Qel.Shared;
using static Kit;
using Fill = System.Action<uBattleResult_RewardSlot>;

/// <summary>A line of what a battle gave. A few cards are large; many shrink a little before the line has to slide.</summary>
public class RewardStrip : Component, ILook
{
    private const float GlideTime = 0.15f, SmallestScale = 0.69f, Height = 160, Gap = 10, WidestGap = 26, RibbonRoom = 18;

    [Ui] private ScrollRectEx scrollRewards_;
    [Ui] private uGrid rewardGrid_;

    /// <summary>How many cards will come, where that is known.</summary>
    public int Expected { get; private set; }

    Box ILook.Look()
    {
        var area = Scroll(out scrollRewards_).Height(Height);
        var line = scrollRewards_.Content!;
        DestroyNow(line.GetComponent<ColumnLayout>());
        (line.AnchorMin, line.AnchorMax, line.Pivot) = (new(0.5f, 1), new(0.5f, 1), new(0.5f, 1));
        line.GetComponent<SizeFitter>()!.Horizontal = FitMode.Preferred;
        rewardGrid_ = line.SceneObject.AddComponent<uGrid>();
        rewardGrid_.CellSize = uBattleResult_RewardSlot.Size;
        rewardGrid_.Spacing = Vector2.Zero;
        rewardGrid_.Limit = GridLimit.Rows;
        rewardGrid_.LimitCount = 1;
        (scrollRewards_.Horizontal, scrollRewards_.Vertical) = (true, false);
        rewardGrid_.ChildAlignment = Alignment.UpperCenter;
        area.NeedsRoom = false;
        return area;
    }

    /// <summary>One filler for each reward but that of the first victory, in the order in which they are shown.</summary>
    public static IEnumerable<Fill> Entries(ResultRewardInfo info)
    {
        if (info.gainGold_ > 0) yield return slot => slot.InitNormalItem(ItemCode.Gold, info.gainGold_);
        if (info.gainDia_ > 0) yield return slot => slot.InitNormalItem(ItemCode.Dia, info.gainDia_);
        foreach (var hero in info.gainHeroes_ ?? []) yield return slot => slot.InitHero(hero.Id);
        foreach (var spirit in info.gainSpirits_ ?? []) yield return slot => slot.InitSpirit(spirit.Id);
        foreach (var piece in info.gainEquipItems_ ?? []) yield return slot => slot.InitEquipItem(piece.Serial);
        foreach (var monster in info.gainMonsters_ ?? []) yield return slot => slot.InitMonster(UnitTable.table_.FindData(monster.Unit));
        foreach (var item in info.gainItems_ ?? [])
            if (item.Count >= 0) yield return slot => slot.InitNormalItem(item.Id, item.Count);
    }

    public uBattleResult_RewardSlot Add(bool rewardPopup)
    {
        // A few stand in the middle.
        rewardGrid_.SceneObject.GetOrAddComponent<LayoutElement>().MinWidth = scrollRewards_.Viewport.Width;
        var slot = uBattleResult_RewardSlot.Create(rewardGrid_.Transform, rewardPopup)!;
        ((UIRect)slot.Transform).Pivot = new(0.5f, 1);
        Fit();
        return slot;
    }

    public void AddFirstReward(ResultRewardInfo info, int sortingOrder, bool rewardPopup = false)
    {
        foreach (var fill in FirstEntries(info))
        {
            var slot = Add(rewardPopup || info.FirstBox is not null);
            fill(slot);
            if (rewardPopup) slot.ShowName();
            slot.SetShowEffect(sortingOrder);
            slot.SetFirstReward(true, sortingOrder);
        }
    }

    /// <param name="expected">What will come, all with their names in place of the line that says how many the player has.</param>
    public void Clear(ResultRewardInfo? expected = null)
    {
        Expected = expected is null ? 0 : FirstEntries(expected).Concat(Entries(expected)).Count();
        foreach (var entry in rewardGrid_.Transform.Children.ToArray()) Destroy(entry.SceneObject);
    }

    /// <summary>To the newest reward, or when all are there, back to the first.</summary>
    public IEnumerator ScrollItemGrid(bool isComplete = false)
    {
        bool overflows = !isComplete && scrollRewards_.Content!.Width > scrollRewards_.Viewport.Width;
        float from = scrollRewards_.HorizontalPosition;
        for (float time = 0; time < GlideTime;)
        {
            time = MathF.Min(time + QelTime.DeltaTime, GlideTime);
            scrollRewards_.HorizontalPosition = overflows ? float.Lerp(from, 1, time / GlideTime) : 0;
            yield return null;
        }
    }

    private void Fit()
    {
        float width = uBattleResult_RewardSlot.Size.X;
        float height = Expected > 0 ? uBattleResult_RewardSlot.NamedHeight : uBattleResult_RewardSlot.Size.Y;
        var slots = rewardGrid_.Transform.Children;
        float room = scrollRewards_.Viewport.Width, high = Expected > 0 ? scrollRewards_.Viewport.Height : Height;
        int count = Math.Max(slots.Count, Expected);
        float step = count < 2 ? width : Math.Clamp((room - width) / (count - 1), width * SmallestScale, width);
        // The lines of neighbours keep apart, and what hangs on a large card is seen whole.
        float largest = width * (Expected > 0 ? high - 2 * RibbonRoom : high) / height;
        if (step == width) step = Math.Clamp(room / count, width, Expected > 0 ? largest : largest + WidestGap);
        rewardGrid_.Spacing = new(step - width, 0);
        float size = MathF.Min(Expected > 0 ? step : step - Gap, largest);
        foreach (var slot in slots) slot.LocalScale = new(size / width);
        // Small cards stand in the middle of the strip.
        rewardGrid_.Padding = new(0, 0, MathF.Max(0, (high - height * size / width) / 2), 0);
    }

    private static IEnumerable<Fill> FirstEntries(ResultRewardInfo info) => info.firstRewardCell_ switch
    {
        _ when info.firstReward_.ItemTable is null => [],
        UnitReward unit when UnitTable.GetData(unit.Unit).eType == UnitType.Spirit => [slot => slot.InitSpirit(unit.Id)],
        UnitReward unit => [slot => slot.InitHero(unit.Id)],
        EquipItem piece => [slot => slot.InitEquipItem(piece.Serial)],
        _ => (info.FirstBox ?? [info.firstReward_]).Select(static item =>
            (Fill)(slot => slot.InitNormalItem(item.ItemTable!.Index, item.Count))
        ),
    };
}
