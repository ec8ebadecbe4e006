namespace Qel.Logics;

/// <summary>An awakening that a screen asks for. Only a myth takes a twin.</summary>
/// <param name="hideCallback">When the show is over and the result comes.</param>
/// <param name="callback">When the player has seen the result.</param>
public record struct RequestHeroAwakeInfo(long heroId, long twinId, Action? hideCallback, Action? callback);

/// <summary>A try to go beyond the last transcend step.</summary>
public record struct RequestLimitTranscendInfo(long heroId, long materialHeroId, Action? successCallback, Action? failCallback);
