/// <summary>Features that take their place at home under the names of real rows, with answers that a test can set.</summary>
public static class HomeFakes
{
    /// <summary>
    /// These arrays hold types and not objects, so whoever reads them has to create the instances.
    /// A new fake needs its place here as well as its class below.
    /// </summary>
    public static readonly Type[] LeftEntries =
    [
        typeof(UISprintEntryView), typeof(UIIllustrationEntranceView), typeof(UIPassEntryView), typeof(UIActivityEntryView),
        typeof(UIGalaPassEntryView), typeof(UIRiReEntryView), typeof(UIPurchaseEventSheepEntryView),
    ];

    /// <summary>
    /// Each of these types can be created without arguments, because it passes its own fixed ID to
    /// Floor.
    /// </summary>
    public static readonly Type[] Floors =
        [typeof(Mine), typeof(Study), typeof(Stronghold), typeof(Gems), typeof(Kitchen), typeof(Clubhouse)];

    /// <summary>
    /// Unlike the floors, these types need a UIBigMapBanner when they are created.
    /// </summary>
    public static readonly Type[] Banners =
    [
        typeof(UITowerEntryView), typeof(UIStarryBaseEntryView), typeof(UIArenaEntryView), typeof(UIManorEntryView),
        typeof(UIBlocWarEntryView),
    ];

    /// <summary>
    /// Tests set the public properties, and the protected overrides return them at each read. A
    /// change therefore shows at the next read, and nothing here announces it. An untouched entry
    /// is available, unlit, without a prize and with zero seconds left.
    /// </summary>
    public abstract class Entry : EntranceEntry
    {
        public bool Available { get; set; } = true;
        public bool Lit { get; set; }
        public long Seconds { get; set; }
        public Action? Prize { get; set; }
        public int Taps { get; private set; }

        protected override string View => "";
        protected override bool IsAvailable => Available;
        protected override bool HasRedpoint => Lit;
        protected override long SecondsLeft => Seconds;
        protected override Action? Award => Prize;

        /// <summary>
        /// A tap is only counted and opens no view.
        /// </summary>
        protected override void OnTap() => Taps++;
    }

    /// <summary>
    /// The subclasses add nothing but a type of their own, which a lookup by type such as
    /// Entry&lt;T&gt;() in HomeTest needs to find exactly one match.
    /// </summary>
    public sealed class UIIllustrationEntranceView : Entry;

    public sealed class UIPassEntryView : Entry;

    public sealed class UIActivityEntryView : Entry;

    public sealed class UIGalaPassEntryView : Entry;

    public sealed class UISprintEntryView : Entry;

    public sealed class UIPurchaseEventSheepEntryView : Entry;

    public sealed class UIRiReEntryView : Entry;

    public abstract class Floor(UICastleItemType id) : CastleFloor(id)
    {
        public bool Lit { get; set; }
        public int Visits { get; private set; }

        /// <summary>
        /// Lit answers for both the red point and readiness, so a test cannot set one without the
        /// other.
        /// </summary>
        public override bool HasRedpoint => Lit;
        public override bool IsReady => Lit;
        /// <summary>
        /// The union's floor may show its own dot while the castle tab stays dark; the other floors
        /// pass theirs on.
        /// </summary>
        public override bool LightsTab => ID != UICastleItemType.Union;

        public override void Enter() => Visits++;
    }

    public sealed class Clubhouse() : Floor(UICastleItemType.Union);

    public sealed class Kitchen() : Floor(UICastleItemType.Alchemy);

    public sealed class Gems() : Floor(UICastleItemType.SocketGem);

    public sealed class Stronghold() : Floor(UICastleItemType.Stronghold);

    public sealed class Study() : Floor(UICastleItemType.Research);

    public sealed class Mine() : Floor(UICastleItemType.Mining);

    public abstract class Mode(UIBigMapBanner banner) : BigMapEntry(banner)
    {
        /// <summary>
        /// One shared list keeps the order of the calls, so a test can tell open, enter, close from
        /// another sequence, which separate counters could not.
        /// </summary>
        public List<string> Calls { get; } = [];

        public override void OnOpen() => Calls.Add("open");

        public override void OnClose() => Calls.Add("close");

        protected override void OnEnter() => Calls.Add("enter");
    }

    public sealed class UITowerEntryView(UIBigMapBanner banner) : Mode(banner);

    public sealed class UIStarryBaseEntryView(UIBigMapBanner banner) : Mode(banner);

    public sealed class UIArenaEntryView(UIBigMapBanner banner) : Mode(banner);

    public sealed class UIManorEntryView(UIBigMapBanner banner) : Mode(banner);

    public sealed class UIBlocWarEntryView(UIBigMapBanner banner) : Mode(banner);
}
