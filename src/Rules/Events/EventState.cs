namespace Qel.Shared;

/// <summary>How far the player is with a step of an event.</summary>
public enum EventState { Ended, InProgress, NextStep, Rewardable, Rewarded, Unrewarded }
