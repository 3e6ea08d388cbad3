using Game.Core;

namespace Game.Ui;

public static partial class Kit
{
    /// <summary>The time left until a date on the game's clock: "2d 3h", "3h 15m", then "15m 20s". Allocates nothing.</summary>
    public class Countdown : Text
    {
        private DateTime? _endUtc;
        private long _shownSeconds;

        /// <param name="prefix">Rich text in front of the time, such as an icon or "Ends in ".</param>
        public Countdown(string prefix = "", float size = 40)
            : base(size: size)
        {
            Prefix = prefix;
            TabularDigits = true;
        }

        /// <summary>True to write the units as small capitals: "12D 7H".</summary>
        public bool HasSmallCapitals { get; init; }

        /// <summary>Raised once, on the first frame in which the label is active and no time is left.</summary>
        public Action? Finished { get; init; }

        protected string Prefix { get; }

        /// <summary>The long form for headlines, in yellow: "29D 23H 59M", then "23H 59M 59S".</summary>
        public static void WriteThreeUnits(Text label, string prefix, TimeSpan left)
        {
            var (first, second, third, units) = left.Days > 0 ? (left.Days, left.Hours, left.Minutes, "DHM") : (left.Hours, left.Minutes, left.Seconds, "HMS");
            label.Write($"{prefix}<color=#FFE14D>{first}<size=80%>{units[0]}</size> {second}<size=80%>{units[1]}</size> {third}<size=80%>{units[2]}</size></color>");
        }

        public void CountTo(DateTime endUtc)
        {
            _endUtc = endUtc;
            _shownSeconds = -1;
            ShowTimeLeft(endUtc);
        }

        public void CountFor(TimeSpan timeLeft) => CountTo(GameClock.Now + timeLeft);

        /// <summary>Stops counting and shows how long something lasts.</summary>
        public void Show(TimeSpan duration)
        {
            _endUtc = null;
            WriteTime(duration);
        }

        /// <summary>Stops counting and shows a text instead.</summary>
        public void Stop(string text = "")
        {
            _endUtc = null;
            Text = text;
        }

        protected override void Update()
        {
            if (_endUtc is { } end && ShowTimeLeft(end) == 0)
            {
                _endUtc = null;
                Finished?.Invoke();
            }
        }

        private long ShowTimeLeft(DateTime end)
        {
            long seconds = Math.Max(0, (long)Math.Ceiling((end - GameClock.Now).TotalSeconds));
            if (seconds != _shownSeconds)
            {
                _shownSeconds = seconds;
                WriteTime(TimeSpan.FromSeconds(seconds));
            }

            return seconds;
        }

        protected virtual void WriteTime(TimeSpan time)
        {
            Span<char> buffer = stackalloc char[TimeUtils.MaxLength];
            Write($"{Prefix}{(HasSmallCapitals ? TimeUtils.TimespanToString(time, 80, buffer) : DateUtils.Format(time, buffer))}");
        }
    }
}
