/*
 * Shows one countdown per champion with a running skill. Static events of ChampionWarrior drive it
 * after Setup, while Init catches up on skills that are already running. Both ways end in Show,
 * which reuses a free view or adds another one. Views stay in the list after they exit, and a null
 * Champion marks one as free.
 */
using Engine;
using Game.Core;
using Game.Player;
using Game.Ui;

namespace Game.Champions.Screens;

/// <summary>The strip of skill countdowns in a run. A side mode adds one to its own screen and calls <see cref="Setup"/>.</summary>
[UIScreen(ScreenLayer.Hud, State.InGame)]
public sealed class ChampionsSkillsLabel : StateUIElement
{
    private const float Pitch = 146;

    private readonly List<ChampionSkillView> _views = [];

    public ChampionsSkillsLabel()
    {
        Anchor = Anchor.BottomLeft;
        Position = new(28, 60);
        Size = new(ChampionSkillView.Side);
        HitTest = HitTestMode.None;
    }

    public override void Setup()
    {
        base.Setup();
        // These events are static and would keep a destroyed strip alive and called, so
        // OnDestroyed must remove both handlers.
        ChampionWarrior.OnSkillActivate += OnSkillActivate;
        ChampionWarrior.OnSkillDeactivate += OnSkillDeactivate;
    }

    /// <summary>Also picks up the skills that started before the strip was built.</summary>
    public override void Init()
    {
        // A scene without a CrowdController gives an empty list.
        foreach (var warrior in Scenes.Find<CrowdController>()?.GetChampions() ?? [])
        {
            if (warrior.RunningSkill is var (strategy, interval, firstCastTime))
            {
                Show(warrior.Champion, strategy, interval, firstCastTime);
            }
        }
    }

    /// <summary>
    /// Hides the strip but keeps the event handlers, so a later skill can show it again.
    /// </summary>
    public override void Exit()
    {
        _views.ForEach(static view => view.Exit());
        Active = false;
    }

    protected override void OnDestroyed()
    {
        ChampionWarrior.OnSkillActivate -= OnSkillActivate;
        ChampionWarrior.OnSkillDeactivate -= OnSkillDeactivate;
        base.OnDestroyed();
    }

    private void OnSkillActivate(Champion champion, ChampionSkillStrategy skill, float interval, float initialDelay)
    {
        // The main game's strip keeps out of the side modes.
        if (!IsInRegistry || UIManager.Instance.CurrentState == State.InGame)
        {
            // Turns the delays into a point in game time: at 100 s, with a delay of 2 and an
            // interval of 6, the first cast is due at 108.
            Show(champion, skill, interval, Time.Game + initialDelay + interval);
        }
    }

    private void OnSkillDeactivate(Champion champion)
    {
        _views.Find(view => view.Champion == champion)?.Exit();
        // The strip stays visible as long as at least one view still has a champion.
        Active = _views.Exists(static view => view.Champion != null);
    }

    private void Show(Champion champion, ChampionSkillStrategy skill, float interval, double firstCastTime)
    {
        if (!Active)
        {
            Active = true;
            FadeTo(1, 0.2f).From(0);
        }

        // A champion that already has a view keeps its running countdown, so Init and the event
        // can both report it.
        if (_views.TrueForAll(view => view.Champion != champion))
        {
            if (_views.TrueForAll(static view => view.Champion != null))
            {
                // The position comes from the count before adding: the first view is at 0, the
                // second at 146, the third at 292.
                _views.Add(Add(new ChampionSkillView { Position = new(0, _views.Count * Pitch) }));
            }

            _views.Find(static view => view.Champion == null)!.Init(champion, skill, interval, firstCastTime);
        }
    }
}
