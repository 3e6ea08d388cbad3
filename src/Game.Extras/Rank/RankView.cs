using Engine;
using Game.Ui;

namespace Game.Extras;

/// <summary>The rank's badge with its level.</summary>
public sealed class RankView : Kit.Icon
{
    private readonly Kit.Text _level;
    private Tween _punch;

    public RankView(float size)
        : base("rank_bronze", size) => Add(_level = new Kit.Text(size: size * 0.32f) { Size = new(size * 0.5f) });

    public void SetLevel(int level)
    {
        Sprite = RankConfig.Current.RankSprites.GetRankSprite(level);
        _level.Text = $"{level}";
    }

    public void PunchRankIcon()
    {
        _punch.Complete();
        _punch = Punch(TransformChannel.Scale, new(0.1f), 0.4f);
    }
}
