// Qel.Shared has one too, for the status of equipment; everywhere else this one is meant.
global using ItemHelper = Qel.Helpers.ItemHelper;
