using Host;

namespace Qel.Logics;

[Pending("banners")]
public class Banner : BaseLogic<Banner>;
