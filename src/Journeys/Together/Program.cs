using System.Text.Json;
using Journeys;

// This program is only ever started by a journey, as one of its guests.
return Journey.PlayAsGuest(JsonSerializer.Deserialize<GuestSetUp>(args[0])!);
