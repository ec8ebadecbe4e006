/*
 * Fetches the guild's log when the list is shown, leaves out the donations and turns the remaining
 * entries into lines of time and text. The answer goes to List, which has the base class call Fill
 * for the entries, and Fill hands them to the slot. The slot picks the wording by the type of the
 * entry.
 */
using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using static Kit;
using static Qel.Shared.GuildLogType;

/// <summary>What has happened in the guild, but for donations.</summary>
public class uGuildLogList : uGuildListBase<uGuildLogSlot, GuildLog>, ILook
{
    public List<GuildLog> LogList => Entries;

    Box ILook.Look() => Lines();

    public override void Show()
    {
        // This empties the list, so it has to run before the request: an answer that came at once
        // would otherwise be wiped again.
        base.Show();
        // A null answer passes through as null, and List makes an empty list of it.
        Guild.instance.RequestGuildLog(lines =>
            List(lines?.FindAll(static line => line.LogType is not (GuildDonateGold or GuildDonateItem)))
        );
    }

    protected override void Fill(uGuildLogSlot slot, GuildLog line, int index) => slot.Init(line);
}

[Template("uis/kor/lobby/guildlogslot")]
public class uGuildLogSlot : QelScenelet, ILook
{
    private const int Founded = 4350, Joined = 4351, Left = 4352, Moved = 4254, Grown = 4354, NewEmblem = 4355;
    private const int SkillRaised = 4356;
    private const int RaidOpened = 4368, RaidBegun = 4369;

    [Ui] private QelText time_, desc_;

    Box ILook.Look() => Parchment.Line(Column(Note(out time_), Paragraph(out desc_)).Flush().Left()).Height(60);

    /// <summary>
    /// A type without a wording of its own gives an empty text beside the time, so an unknown entry
    /// still takes up a line.
    /// </summary>
    public void Init(GuildLog log)
    {
        string name = log.UserName.AsPlain();
        time_.text = TimeHelper.GetDateText(log.RegTime);
        desc_.text = log.LogType switch
        {
            GuildCreation => Words(Founded, Guild.instance.MyGuildRecord?.Name.AsPlain()),
            GuildJoin => Words(Joined, name),
            GuildLeave => Words(Left, name),
            GuildMemberClass => Words(Moved, name, Guild.instance.GetGradeText((byte)log.LogValue)),
            GuildMemberOut => Words(Texts.Expelled, name),
            GuildLevelUp => Words(Grown, log.LogValue),
            GuildEmblemChange => Words(NewEmblem),
            GuildSkillLevelUp => Words(SkillRaised, name, log.LogValue),
            GuildRaidReady => Words(RaidOpened),
            GuildRaidStart => Words(RaidBegun),
            GuildLogType.GuildRaidEnd => Words(Texts.GuildRaidOver),
            _ => "",
        };

        // The system text is a format. Surplus values are ignored, but a placeholder in the text
        // that has no value here makes string.Format throw, so texts and arguments have to change
        // together.
        static string Words(int text, params object?[] values) => string.Format(text.zorSystemString(), values);
    }
}
