/// <summary>Numbers of texts of the Login set that several places show, also before the other sets are loaded.</summary>
public static class LoginTexts
{
    public const int Notice = 1014;
    public const int Cancel = 1019;
    public const int Ok = 1020;
    public const int LoginFailed = 2032;
    public const int PurchaseFailed = 2045;
    public const int NoAnswer = 2048;
    public const int NoSpace = 3010;
    public const int FullTime = 5008;
}
