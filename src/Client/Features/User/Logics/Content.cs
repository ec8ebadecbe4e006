using Qel.Helpers;
using Qel.Shared;

namespace Qel.Logics;

/// <summary>The hours of contents that are only open at some times of the day.</summary>
public class Content : BaseLogic<Content>
{
    private readonly Dictionary<TownContents, List<DailyScheduleTable>> dailyScheduleTableDic_ = [];
    private readonly Dictionary<TownContents, TownContentsTable> townContentsTableDic_ = [];

    public override void OnInit()
    {
        OnCleanUp();
        foreach (var rows in DailyScheduleTable.table_.Values.GroupBy(static row => row.eTownConctents))
            dailyScheduleTableDic_[rows.Key] = [.. rows];
        foreach (var row in TownContentsTable.table_.Values)
            if (row.eTownContents != TownContents.None) townContentsTableDic_.TryAdd(row.eTownContents, row);
    }

    public override void OnCleanUp()
    {
        dailyScheduleTableDic_.Clear();
        townContentsTableDic_.Clear();
    }

    public TownContentsTable? GetTownContentsTable(TownContents type) => townContentsTableDic_.GetValueOrDefault(type);

    public bool IsOpenTimeContent(TownContents type) => GetCurrentDailyScheduleTable(type) is not null;

    /// <summary>The hours that are running.</summary>
    public DailyScheduleTable? GetCurrentDailyScheduleTable(TownContents type) =>
        RowsOf(type)?.Find(static row => OpeningHours.Covers(row, TimeHelper.GetUtcNow()));

    /// <summary>The hours that begin next; what isn't used only if there is nothing else.</summary>
    public DailyScheduleTable? GetNextDailyScheduleTable(TownContents type) =>
        RowsOf(type) is { } rows ? rows.Where(OpeningHours.IsUsed).MinBy(GetNextScheduleTable) ?? rows[0] : null;

    /// <summary>When the times of a schedule begin next.</summary>
    public static DateTime GetNextScheduleTable(DailyScheduleTable table)
    {
        var start = TimeHelper.ConvertToDateTimeStart(table);
        return start > TimeHelper.GetUtcNow() ? start : start.AddDays(1);
    }

    private List<DailyScheduleTable>? RowsOf(TownContents type)
    {
        if (dailyScheduleTableDic_.TryGetValue(type, out var rows)) return rows;
        QelDebug.Log($"DailyScheduleTable에 해당 타입의 데이터가 없습니다.<color=orange>[ TownContents : {type} ]</color>");
        return null;
    }
}
