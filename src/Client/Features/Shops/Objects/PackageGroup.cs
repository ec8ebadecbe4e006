namespace Qel.Objects;

/// <summary>Packages that are shown together.</summary>
public class PackageGroup
{
    public PackageAdminTable? PackageAdminTable { get; set; }
}
