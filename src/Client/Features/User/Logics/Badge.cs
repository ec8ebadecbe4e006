namespace Qel.Logics;

public partial class Badge : BaseLogic<Badge>;
