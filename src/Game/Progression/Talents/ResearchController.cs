/*
 * Runs at most one research per queue and keeps the matching records in the save data. Init comes
 * first, because it puts saved researches back into their queues. After that TryStartResearch
 * fills a free queue, and CheckActiveResearches or SpeedUpResearch passes a finished one to
 * CompleteResearch, which alone empties a queue. The second queue is open only for a period, and
 * CheckSecondResearchQueueState closes it.
 */
using System.Diagnostics.CodeAnalysis;
using Game.Core;

namespace Game.Progression;

/// <summary>Runs the research timers in two queues. Prices, prerequisites and bonuses belong to <see cref="TalentManager"/>.</summary>
public sealed class ResearchController(ResearchSystemData data, TalentRemoteConfig remoteConfig)
{
    public event Action<Research>? OnResearchStarted;

    public event Action<Research>? OnResearchCompleted;

    public event Action? OnSecondQueueActiveStateChanged;

    public List<ResearchQueue> ResearchQueues { get; } = [new(0, isPremium: false), new(1, isPremium: true)];

    public ResearchQueue PremiumQueue => ResearchQueues[1];

    /// <summary>The completions that the player hasn't been told about yet.</summary>
    public List<ResearchPersistentData> JustCompletedResearches => data.JustCompletedResearches;

    public DateTime SecondQueueEndTime => SecondQueuePeriod.End;

    /// <summary>
    /// Worked out anew on each read from the saved start and the remote config, so a changed
    /// duration also moves the end of a period that is already running.
    /// </summary>
    private Countdown SecondQueuePeriod => new(data.ResearchQueueActivateTime, remoteConfig.data.SecondQueueOfferActiveTimeInSeconds);

    /// <param name="isKnownTalent">The researches of other talents stay in the save untouched.</param>
    public void Init(Predicate<SerializableGuid> isKnownTalent)
    {
        // The dates are corrected before the restore, which compares them with the clock.
        CheckResearchDateAnomalies();
        foreach (var record in data.CurrentResearches.FindAll(record => record.Status == ResearchStatus.Active && isKnownTalent(record.TalentKey)))
        {
            Restore(new Research(record));
        }

        // Both queues start out open, so this closes the second one if its period is over. It has
        // to follow the restore, because a research put back there keeps the queue open.
        CheckSecondResearchQueueState();
    }

    public bool TryStartResearch(SerializableGuid talentKey, float researchTimeInSeconds)
    {
        if (!TryGetAvailableResearchQueue(out var queue))
        {
            return false;
        }

        var now = GameClock.Now;
        var research = new Research(new()
        {
            TalentKey = talentKey,
            StartTime = now,
            EndTime = now.AddSeconds(researchTimeInSeconds),
            QueueIndex = queue.QueueIndex,
        });
        data.CurrentResearches.Add(research.Data);
        // The queue and the status are set before the event, so listeners already find the
        // research through TryGetResearch.
        queue.Research = research;
        research.Start();
        OnResearchStarted?.Invoke(research);
        return true;
    }

    /// <summary>
    /// Searches in list order, so the premium queue is used only when the first is taken.
    /// </summary>
    public bool TryGetAvailableResearchQueue([NotNullWhen(true)] out ResearchQueue? queue) =>
        (queue = ResearchQueues.Find(static candidate => candidate.IsActive && candidate.IsEmpty())) != null;

    public bool TryGetResearch(SerializableGuid talentKey, [NotNullWhen(true)] out Research? research)
    {
        foreach (var queue in ResearchQueues)
        {
            if ((research = queue.Research)?.TalentKey == talentKey)
            {
                // The null test ensures that an empty queue is never reported as a match.
                return research != null;
            }
        }

        research = null;
        return false;
    }

    public bool IsResearchActive(SerializableGuid talentKey) => TryGetResearch(talentKey, out _);

    public float GetTimeLeftResearchComplete(SerializableGuid talentKey) => TryGetResearch(talentKey, out var research) ? research.SecondsLeft : 0;

    public void SpeedUpResearch(Research research, float seconds)
    {
        research.SpeedUp(seconds);
        // Completes at once instead of waiting for the next CheckActiveResearches.
        if (research.ShouldComplete())
        {
            CompleteResearch(research);
        }
    }

    /// <summary>Does nothing if the research is already complete.</summary>
    public void CompleteResearch(Research research)
    {
        if (!research.IsActive())
        {
            return;
        }

        // The queue is freed before the event, so a listener can start the next research in it. A
        // research that ran out before Init is in no queue, and then this line does nothing.
        ResearchQueues.Find(queue => queue.Research == research)?.Research = null;
        research.Complete();
        // The record also stays in CurrentResearches, where its completed status makes Init pass
        // over it.
        data.JustCompletedResearches.Add(research.Data);
        OnResearchCompleted?.Invoke(research);
        // Reports the time that really passed. An hour's research shortened by 1800 seconds and
        // completed on time counts as about 1800.
        TalentAnalytics.UpgradeCompleted(research.TalentKey, (int)(GameClock.Now - research.StartTime).TotalSeconds);
    }

    public void CheckActiveResearches()
    {
        foreach (var queue in ResearchQueues)
        {
            if (queue.Research is { } research && research.ShouldComplete())
            {
                CompleteResearch(research);
            }
        }
    }

    /// <summary>An expired second queue stays open until its research has completed.</summary>
    public void CheckSecondResearchQueueState()
    {
        if (PremiumQueue.IsActive && PremiumQueue.IsEmpty() && SecondQueuePeriod.IsOver)
        {
            // Reported first, because SetSecondQueue overwrites the activation time.
            TalentAnalytics.SecondQueueDeactivated(data.ResearchQueueActivateTime, GameClock.Now);
            SetSecondQueue(false, DateTime.MinValue);
        }
    }

    /// <summary>Opens the second queue, or restarts its period. The caller saves.</summary>
    public void ActivateSecondResearchQueue()
    {
        SetSecondQueue(true, GameClock.Now);
        // Reported last, because both times come from the activation time just set.
        TalentAnalytics.SecondQueueActivated(data.ResearchQueueActivateTime, SecondQueueEndTime);
    }

    private void SetSecondQueue(bool isOpen, DateTime activateTime)
    {
        // The queue and the save must agree, so both change here, before listeners are told.
        PremiumQueue.IsActive = isOpen;
        data.IsSecondResearchQueueActive = isOpen;
        data.ResearchQueueActivateTime = activateTime;
        OnSecondQueueActiveStateChanged?.Invoke();
    }

    /// <summary>After the clock was set back, a running research restarts from now, because it has been paid for.</summary>
    private void CheckResearchDateAnomalies()
    {
        GameClock.PullBack(ref data.ResearchQueueActivateTime);
        var now = GameClock.Now;
        // FindAll returns a new list, which allows removing records from the original inside the
        // loop.
        foreach (var record in data.CurrentResearches.FindAll(record => record.StartTime > now))
        {
            if (record.Status == ResearchStatus.Active)
            {
                // Keeps the length: 15:00 to 16:00 becomes 12:00 to 13:00 if it is now 12:00. A
                // research sped up past its own start has no length left and ends now.
                record.EndTime = record.EndTime > record.StartTime ? now + (record.EndTime - record.StartTime) : now;
                record.StartTime = now;
            }
            else
            {
                data.CurrentResearches.Remove(record);
                VaskLogger.Log("Research anomaly detected, removing from data!", LogCategoryType.Talents);
            }
        }
    }

    /// <summary>
    /// An overdue research completes without entering a queue. Otherwise it returns to its saved
    /// slot, provided that the slot is empty and the talent isn't already running, so the first of
    /// two conflicting records wins and the other stays unplaced in the save.
    /// </summary>
    private void Restore(Research research)
    {
        if (research.ShouldComplete())
        {
            CompleteResearch(research);
        }
        else if (ResearchQueues[research.Data.QueueIndex] is { Research: null } queue && !IsResearchActive(research.TalentKey))
        {
            queue.Research = research;
            VaskLogger.Log("Research continues.", LogCategoryType.Talents);
        }
    }
}
