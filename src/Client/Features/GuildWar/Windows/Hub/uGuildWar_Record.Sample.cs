/*
 * Sets up a sample war and shows an invented season history through ShowRows, without a fetch.
 */
using Host;
using Qel.Logics;
using Qel.Shared;

public partial class uGuildWar_Record : ISample
{
    object? ISample.Parameter() => SampleWar.Enter();

    void ISample.Fill()
    {
        // Scores fall from 840 to 560 and RoundWin runs 1, 2, 3, 1, 2. The fourth round has an
        // empty but non-null opponent, so ShowRows still lists it.
        GuildWar.MyGuildSeasonHistory.AddRange(Enumerable.Range(0, 5).Select(static i => new GuildWarSeasonLog
        {
            GuildScore = 840 - 70 * i, RoundWin = (sbyte)(i % 3 + 1), LastGameTime = Qel.Helpers.TimeHelper.GetUtcNow().AddHours(-7 * i),
            OpponentGuild =
                i == 3
                    ? new()
                    : new()
                    {
                        GuildId = 2,
                        Name = "IronOath",
                        Level = 11,
                        Image = SampleWar.Standing(2).GuildImage,
                        Score = 700,
                    },
        }));
        recordList.ShowRows();
    }
}
