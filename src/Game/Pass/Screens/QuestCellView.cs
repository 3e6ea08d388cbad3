using Engine;
using Game.Champions;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Pass.Screens;

/// <summary>
/// A quest with its experience, its progress and one action: claim, reroll, or get premium. The claim button has its side for itself: after a claim, the
/// next quest moves up under the finger.
/// </summary>
public sealed class QuestCellView : Kit.Panel
{
    public const float Height = 164;

    private const float PortraitSize = 68, TextX = 176, FullWidth = 730, WidthBesideClaim = 506;

    private readonly Kit.Paragraph _name = new(size: 38) { WordWrap = false, Align = Anchor.Left };
    private readonly Kit.Icon _championIcon = new("xp", PortraitSize);
    private readonly Kit.Icon _claimPremiumMark = new("crown", 64);
    private readonly Kit.Paragraph _experience = new(size: 46) { WordWrap = false };
    private readonly Kit.ProgressBar _bar = new(UIColor.Blue, size: 34);
    private readonly Kit.Button _premiumButton = new(UIColor.Orange, "crown".SpriteName(), 60);
    private readonly QuestRerollButton _rerollButton = new();
    private readonly Kit.Shine _shine = new();

    public QuestCellView()
        : base("row")
    {
        Size = new(0, Height);
        Children = [_championIcon.CenterAt(TextX + 30, 48), _experience, _name, _bar];
        ClaimButton.Add(_shine);
        ClaimButton.Clicked += () => ClaimClicked?.Invoke(this);
        _premiumButton.Clicked += static () => TimelinePassIAPPopup.Open("quests_tab");
        _rerollButton.Rerolled += () => Rerolled?.Invoke();
        Add(ClaimButton.At(700, 22, 206, 118));
        Add(_premiumButton.At(14, 65, 148, 87));
        Add(_rerollButton.At(14, 65, 148, 87));
        Add(_claimPremiumMark.CenterAt(892, 32));
    }

    public Action<QuestCellView>? ClaimClicked { get; init; }

    public Action? Rerolled { get; init; }

    public Quest Quest { get; private set; } = null!;

    public Kit.Button ClaimButton { get; } = new(UIColor.Green, "CLAIM", 48);

    public QuestCellView Init(Quest quest)
    {
        bool isCompleted = quest.Status == QuestStatus.Completed;
        Quest = quest;
        _rerollButton.Quest = quest;
        _experience.CenterAt(88, isCompleted ? 82 : 35, 148, 52).Text = $"{"xp".SpriteName()} {TimelinePassManager.Instance.GetExperience(quest)}";
        _bar.At(TextX, 86, isCompleted ? WidthBesideClaim : FullWidth, 52);
        _bar.Progress = quest.Progress;
        _bar.Text = $"{quest.CurrentValue}/{MathF.Round(quest.TargetValue)}";
        _bar.ColorVariant = isCompleted ? UIColor.Green : UIColor.Blue;
        ShowName(quest.Info, _bar.Size.X);
        Sprite = Assets.Get<Sprite>(quest.IsPremium ? "row_gold" : "row");
        Alpha = quest.IsLocked ? 0.5f : 1;
        ClaimButton.Active = isCompleted;
        _premiumButton.Active = !isCompleted && quest.IsLocked;
        _rerollButton.Active = !isCompleted && !quest.IsLocked;
        ClaimButton.Interactable = quest.IsClaimable;
        _shine.Active = quest.IsClaimable;
        _claimPremiumMark.Active = isCompleted && quest.IsLocked;
        _rerollButton.Init();
        return this;
    }

    private void ShowName(QuestInfo info, float width)
    {
        _championIcon.Active = ChampionsManager.Instance.Config.TryGetChampion(info.ChampionType, out var champion);
        if (champion != null)
        {
            _championIcon.SetSprite(champion.Sprite);
        }

        float indent = _championIcon.Active ? PortraitSize + 4 : 0;
        _name.At(TextX + indent, 22, width - indent, 54).Text = info.Name;
    }
}
