public partial class uGuildNotMember : ISample;
