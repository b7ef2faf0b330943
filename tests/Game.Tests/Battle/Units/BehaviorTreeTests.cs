/*
 * Checks the behavior tree nodes, the parser for tree text and the building of trees from parsed
 * data. Trees are written as indented text, parsed with a registry that also knows the Say leaf,
 * and stepped through Tick. Say answers from a script and records its calls in one static trace,
 * so an expected string tells which child was entered, ticked and left, and in what order. Tick
 * empties the trace before its step; a test that runs a tree in another way has to clear it
 * itself.
 */
using System.Text;
using BehaviorTree;

namespace Game.Tests;

public sealed class BehaviorTreeTests : StageTest
{
    /// <summary>
    /// The parser looks node names up here, so Say has to be listed beside the library's own types.
    /// Chooser is created directly and needs no entry.
    /// </summary>
    private static readonly BehaviorConfigNode Registry = new([.. typeof(NodeBase).Assembly.GetExportedTypes(), typeof(Say)]);

    public BehaviorTreeTests() => BehaviorAnalysis.GetInstance().Registry = Registry;

    /// <summary>Each child answers its letters in turn and then repeats the last; the trace has each tick's calls and result.</summary>
    [Theory]
    [InlineData("NodeSequence", "S RS S", "+0-+1R 1-+2-S")]
    [InlineData("NodeSelect", "F RF S", "+0-+1R 1-+2-S")]
    [InlineData("NodeParallel", "RS SF", "+0+1-R 0-+1--F")]
    [InlineData("NodeParallelAll", "S F", "+0-+1-R")]
    [InlineData("NodeParallelAll", "F F", "+0-+1-F")]
    [InlineData("NodeParallelSelect", "RF F", "+0+1-R 0-+1-R")]
    [InlineData("NodeParallelSelect", "R S F", "+0+1--S")]
    [InlineData("NodeDecoratorInverter", "F S", "+0-+1-F")]
    [InlineData("NodeDecoratorRepeat repeatTimes=3", "F", "+0-R +0-R +0-S +0-R")]
    [InlineData("NodeDecoratorRepeat repeatTimes=-1", "S", "+0-R +0-R")]
    [InlineData("NodeDecoratorReturnFail", "R", "+0-F +0-F")]
    [InlineData("NodeDecoratorUntilFail", "SF S", "+0-+1-R +0-S")]
    [InlineData("NodeDecoratorUntilSuccess", "FS", "+0-R +0-S")]
    [InlineData("NodeSubTree", "RS F", "+0R 0-S")]
    [InlineData("NodeIfJudgeParallel", "SF Success:R Fail:S", "+0-+1R +0--+2-S")]
    [InlineData("NodeIfJudgeSequence", "SF Success:RS Fail:F", "+0-+1R 1-S +0-+2-F")]
    [InlineData("NodeIfJudgeParallel defaultResult=Success", "F Success:R", "+0-S")]
    [InlineData("NodeIfJudgeParallel", "R Success:S", "+0F")]
    public void CompositeEntersTicksAndLeavesItsChildrenByItsRule(string kind, string children, string trace)
    {
        // The position of a script among the children becomes the id seen in the trace: "S RS S"
        // gives leaves 0, 1 and 2.
        var root = Build(kind, children).RootNode!;

        // The number of groups in the expected trace sets the number of ticks, all on the same
        // root. In "+0-+1R 1-+2-S" the second tick therefore has to resume child 1 without
        // entering it again or going back to child 0.
        Assert.Equal(trace, string.Join(' ', trace.Split(' ').Select(_ => Tick(root))));
    }

    /// <summary>
    /// An empty composite doesn't share one answer: NodeSequence fails while NodeParallelAll
    /// succeeds, and the two "until" decorators keep running because no child can ever end them.
    /// </summary>
    [Theory]
    [InlineData("NodeSelect NodeSequence NodeParallel NodeParallelSelect NodeRandomSelect NodeRandomSequence NodeSubTree", ResultType.Fail)]
    [InlineData("NodeParallelAll NodeDecoratorInverter NodeDecoratorRepeat NodeConditionCustom", ResultType.Success)]
    [InlineData("NodeDecoratorUntilFail NodeDecoratorUntilSuccess", ResultType.Running)]
    public void NodeWithoutChildrenHasItsAnswer(string kinds, ResultType result) =>
        Assert.All(kinds.Split(' '), kind => Assert.Equal(result, Run(kind).RootNode!.Step()));

    [Fact]
    public void ExitEndsTheRunningChainAndTheNextTickStartsAfresh()
    {
        var tree = Build("NodeSequence", "S R");
        tree.Execute();
        // Execute has already written "+0-+1". Child 0 has left by then, so Exit may add just the
        // one "-" of the running child 1.
        Say.Trace.Clear();
        tree.Exit();

        Assert.Equal("-", Say.Trace.ToString());
        Assert.Equal("+0-+1R", Tick(tree.RootNode!));
    }

    [Theory]
    [InlineData("NodeRandomSelect", "F F F", 'F')]
    [InlineData("NodeRandomPriority", "F F F", 'F')]
    [InlineData("NodeRandomSequence", "S S S", 'S')]
    public void RandomCompositeTriesEachChildOnceInChangingOrder(string kind, string children, char result)
    {
        var root = Build(kind, children).RootNode!;
        // Three children have 3! = 6 orders, and 200 ticks are ample to meet all of them. The
        // answers are chosen so that no child ends the round early.
        var ticks = Enumerable.Range(0, 200).Select(_ => Tick(root)).Distinct().ToList();

        Assert.Equal(6, ticks.Count);
        // Sorting the letters removes the order and leaves the counts: three entries, three exits
        // and each id once.
        Assert.All(ticks, tick => Assert.Equal($"+++---012{result}", string.Concat(tick.OrderBy(letter => letter))));
    }

    [Fact]
    public void WeightsOfOneAndThreeOpenWithTheFirstChildTwoTimesInFive()
    {
        // The first child has no priority and counts as one. Both children succeed, so the one
        // tried first ends the tick and "+0-S" means that child 0 came first.
        var root = Run("NodeRandomPriority\n Say id=0 says=\"S\"\n Say id=1 says=\"S\" priority=3").RootNode!;

        // Two in five of 2000 ticks are 800. A plain split of one to three would give 500, well
        // outside the range.
        Assert.InRange(Enumerable.Range(0, 2000).Count(_ => Tick(root) == "+0-S"), 730, 870);
    }

    /// <summary>
    /// "and" binds tighter than "or". Strings can be compared for equality but have no order, so T
    /// &lt; "z" is false even though T is "a".
    /// </summary>
    [Theory]
    [InlineData("N >= 5", true)]
    [InlineData("N > 5", false)]
    [InlineData("X <= 3.0 and X == 2.5", false)]
    [InlineData("X <= 3.0 and B != true", true)]
    [InlineData("T < \"z\"", false)]
    [InlineData("T == \"a\" and L < 8L", true)]
    [InlineData("N < 0 and B == false or X > 1.0", true)]
    public void ConditionIsAnOrOfAnds(string comparisons, bool holds)
    {
        var tree = Run($"var N = 5\nvar X = 2.5\nvar B = false\nvar T = \"a\"\nvar L = 7L\nNodeConditionCustom {comparisons}");
        // N is declared as an integer, so this float must leave its 5 in place; otherwise N >= 5
        // would no longer hold.
        tree.ConditionCheck.SetParameter("N", -9f);
        // The declared 2.5 would satisfy X == 2.5, so setting 2.6 for that row shows that the
        // condition reads the current value and not the declared one.
        tree.ConditionCheck.SetParameter("X", comparisons.Contains("2.5") ? 2.6f : 2.5f);

        Assert.Equal(holds ? ResultType.Success : ResultType.Fail, tree.RootNode!.Step());
    }

    [Theory]
    [InlineData("NodeSequence\n  NodeSequel", 2)]
    [InlineData("NodeSequence\nNodeSelect", 2)]
    [InlineData("# remark\nActionStun\n  ActionStun", 3)]
    [InlineData("NodeConditionCustom Undeclared > 0", 1)]
    [InlineData("var N = 1\nNodeConditionCustom N > 0.5", 2)]
    [InlineData("NodeIfJudgeParallel\n  ActionStun\n  ActionStun", 3)]
    [InlineData("ActionStun quickly", 1)]
    public void FaultyTextNamesItsLine(string text, int line) =>
        Assert.Equal(line, Assert.Throws<TreeTextException>(() => TreeText.Parse("t", text)).Line);

    [Fact]
    public void LoopingAndUnknownBranchesAreLeftOutAndLoggedOnce()
    {
        var data = TreeText.Parse("t", "var N = 1\nNodeSequence\n NodeSubTree subTreeConfig=\"t\"\n NodeSelect\n NodeParallel");
        // The faults are put in after parsing because the parser itself rejects an unknown name.
        // Node 3 gets the root as its child, which closes a loop, and 99, which doesn't exist; the
        // sub tree closes another loop by loading this same data.
        data.nodeDic[2].identificationName = "NodeGone";
        data.nodeDic[3].childNodeList.AddRange([0, 99]);
        BehaviorAnalysis.GetInstance().SetLoadConfigEvent(_ => data);

        var (first, second) = (new BehaviorTreeEntity(data), new BehaviorTreeEntity(data));
        first.ConditionCheck.SetParameter("N", 2);

        // Of the root's three children the unknown one is dropped. Two entities are built from the
        // same data, yet the log holds two errors in total.
        Assert.Equal(2, ((NodeComposite)first.RootNode!).GetChilds().Count);
        Assert.Equal(2, Errors.Length);
        // Setting N on the first tree must not reach the second, which keeps the declared 1.
        Assert.Equal((1, 2, 1), (first.EntityId, second.EntityId, second.ConditionCheck.GetNodeParametere("N")!.intValue));
    }

    [Fact]
    public void DynamicSubTreeBuildsEachTreeItChoosesOnce()
    {
        var node = new Chooser(name => name == "none" ? null : TreeText.Parse(name, $"Say id={name} says=\"S\"", Registry));

        // Going back to "1" must reuse the tree built on the first tick, so four ticks build two
        // trees; "none" finds no tree and fails. ToList makes the ticks run exactly once, before
        // Built is read.
        Assert.Equal(["+1-S", "+2-S", "F", "+1-S"], new[] { "1", "2", "none", "1" }.Select(name =>
        {
            node.Next = name;
            return Tick(node);
        }).ToList());
        Assert.Equal(2, node.Built);
    }

    private static BehaviorTreeEntity Run(string text) => new(TreeText.Parse("test", text, Registry));

    private static BehaviorTreeEntity Build(string kind, string children) => Run(kind + string.Concat(children.Split(' ').Select(Child)));

    /// <summary>
    /// A script such as "Success:RS" is split at the colon into a branch label and the letters; one
    /// without a colon becomes a plain child. The leading space places the line beneath the root.
    /// </summary>
    private static string Child(string script, int id) =>
        script.Split(':') is [var on, var says] ? $"\n on {on}: Say id={id} says=\"{says}\"" : $"\n Say id={id} says=\"{script}\"";

    /// <summary>
    /// The first letter of the result closes the string: S for Success, F for Fail and R for
    /// Running.
    /// </summary>
    private static string Tick(NodeBase root)
    {
        Say.Trace.Clear();
        var result = root.Step();
        return $"{Say.Trace}{result.ToString()[0]}";
    }

    /// <summary>Writes "+" on entry, its id on each tick and "-" on exit.</summary>
    public sealed class Say : NodeAction
    {
        /// <summary>
        /// Not reset on entry, so a script goes on when its node is entered again. That is how "SF"
        /// answers S on one pass and F on the next.
        /// </summary>
        private int _ticks;

        public static StringBuilder Trace { get; } = new();

        protected override void OnEnter() => Trace.Append('+');

        protected override void OnExit() => Trace.Append('-');

        protected override ResultType DoAction()
        {
            Trace.Append(Setting("id")!.intValue);
            var says = Setting("says")!.stringValue;
            // The position in "FSR" is the enum's number, so Fail, Success and Running must stay
            // 0, 1 and 2. For "RS" the ticks give R, S and then S again, as the index stops at the
            // last letter.
            return (ResultType)"FSR".IndexOf(says[Math.Min(_ticks++, says.Length - 1)]);
        }
    }

    private sealed class Chooser(LoadConfigInfoEvent findTree) : NodeSubTreeDynamicAB(findTree)
    {
        public string Next { get; set; } = "";

        public int Built { get; private set; }

        protected override void CalculateNewSubTree() => SetSubTreeConfig(Next);

        /// <summary>
        /// The base calls this hook for a tree it has built, which makes it a count of builds and
        /// not of ticks.
        /// </summary>
        protected override void TreeSetOwner(NodeBase root) => Built++;
    }
}
