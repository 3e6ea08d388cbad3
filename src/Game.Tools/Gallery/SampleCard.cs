/*
 * Carries one example card's values from the collection to its dialog.
 */
using Game.Data;

namespace Game.Tools;

internal sealed record SampleCard(UIColor Rarity, string Icon, string Name, string Value, string Gain, int Level, int Owned, int Needed);
