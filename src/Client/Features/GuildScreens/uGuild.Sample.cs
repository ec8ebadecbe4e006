/*
 * Shows the guild window on its main screen, after Join has given Guild.instance a sample guild to
 * read.
 */
using static Kit;

public partial class uGuild : ISample
{
    void ISample.Fill()
    {
        SampleGuild.Join();
        Init(GuildContentsType.Main);
    }
}
