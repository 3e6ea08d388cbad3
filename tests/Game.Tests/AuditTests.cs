using Engine;
using Engine.Tests;
using Game.Core;
using Game.Data;
using Game.Progression;
using Game.Tools;

namespace Game.Tests;

/// <summary>The audit behind the kill check must notice the faults that it stands for.</summary>
public sealed class AuditTests : IDisposable
{
    private readonly TemporaryFolder _folder = new();

    public void Dispose() => _folder.Dispose();

    [Theory]
    [InlineData("pay grant save", null)]
    [InlineData("pay save grant", "lacks upgrades")]
    [InlineData("pay wait grant", "nothing was received")]
    [InlineData("pay research save", null)]
    [InlineData("pay save research", "lacks talents")]
    [InlineData("minute pay grant save research", null)] // the research was over anyway
    public void APaymentMustBeSavedTogetherWithItsGoods(string steps, string? complaint)
    {
        using var game = TestGame.Start(save: static data => data.PlayerData.Diamond = 50);
        var researches = TalentManager.Instance.ResearchController;
        researches.TryStartResearch(TalentManager.Instance.Talents[0].Key, 60);
        game.Host.Run(new PaymentAudit().Watch());
        game.Wait(0.1f);
        var actions = new Dictionary<string, Action>
        {
            ["pay"] = static () => CurrencyType.Diamond.Pay(10, GameMode.Any),
            ["grant"] = () => game.PlayerData.rangeLevel++,
            ["research"] = () => researches.CompleteResearch(researches.ResearchQueues[0].Research!),
            ["minute"] = () => game.Clock.AdjustTime(game.Clock.GetUtcNow().AddMinutes(1)),
            ["save"] = DataManager.Instance.Save,
            ["wait"] = () => game.Wait(0.1f),
        };

        var error = Record.Exception(() => Array.ForEach($"{steps} wait".Split(' '), step => actions[step]()));
        Assert.Contains(complaint ?? "none", error?.Message ?? "none");
    }

    [Theory]
    [InlineData("\"Diamond\":50", 0, null)]
    [InlineData("\"Diamond\":40", 0, "Diamond was 50 and is 40")]
    [InlineData("\"Diamond\":50", 100, "never written")]
    public void AStartMustFindWhatWasSaved(string stored, int versionChange, string? complaint)
    {
        using var game = TestGame.Start();
        _ = new SaveJournal(_folder.Path);
        game.PlayerData.Diamond = 50;
        DataManager.Instance.Save();
        Preferences.Set(OmbreluxConstants.STORAGE_LOCAL, Preferences.Get(OmbreluxConstants.STORAGE_LOCAL, "").Replace("\"Diamond\":50", stored));
        int version = Preferences.Get(OmbreluxConstants.STORAGE_VERSION, 0);
        Preferences.Flush();
        game.RestartAfterKill();
        Preferences.Set(OmbreluxConstants.STORAGE_VERSION, version + versionChange);

        var error = Record.Exception(() => game.Play(new SaveJournal(_folder.Path).CheckStart(static _ => { })));
        Assert.Contains(complaint ?? "none", error?.Message ?? "none");
    }
}
