/*
 * Carries what QuestManager needs to make one new quest record.
 */
namespace Game.Pass;

public readonly record struct QuestCreationData(QuestConfig QuestConfig, QuestLifetime QuestLifetime, DateTime QuestStartTime, bool IsPremium);
