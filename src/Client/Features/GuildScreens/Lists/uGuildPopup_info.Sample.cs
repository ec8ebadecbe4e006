public partial class uGuildPopup_info : ISample
{
    /// <summary>
    /// OnOpenUI reads the guild out of a Param, so it comes wrapped.
    /// </summary>
    object ISample.Parameter() => new Param { guild = SampleGuild.Listed() };
}
