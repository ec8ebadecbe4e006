namespace Qel.Logics;

/// <summary>Who vouches for an account.</summary>
public enum AuthIdentityProvider { Google = 0, Apple = 1, Gamecenter = 2, Facebook = 3, Twitter = 4, Line = 5, Guest = 6, Unknown = 99 }

/// <summary>How the account menu or the window for linking an account ended.</summary>
public enum LoginResultType { Success = 0, LoginResultChange = 1, UserCancel = 2 }
