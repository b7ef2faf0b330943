/*
 * Drives the unseen game from the text of --do. The public Play cuts it into steps and words, and
 * the private one either handles a step that must not move time further or passes it to Act and
 * lets the game settle. Act finds widgets through Await, which runs the game until they appear. A
 * step it does not know raises a UsageException, which ends the whole run.
 */
using Game.Debug;

namespace Desktop;

/// <summary>Does what a player would, from a line of steps such as "until Start; tap Start; wait 5".</summary>
internal sealed class StepPlayer(HeadlessHost host, Session session)
{
    private const double Patience = 120;

    /// <summary>Lets windows finish opening before the next step.</summary>
    private const double Settle = 0.4;

    public void Play(string steps)
    {
        foreach (var step in steps.Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            // Runs of spaces count as one, so "type a  b" types "a b".
            Play(step.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        }
    }

    private static Vector2 Point(string x, string y) => new(CommandLine.Number(x), CommandLine.Number(y));

    private static void Give(int currency, long amount) => CoinProxy.GetInstance().Gain(currency, amount, CurrencyObtainPass.GM);

    /// <summary>
    /// Prints the active nodes below this one, a line for each named widget with its position, size
    /// and label text. Unnamed nodes print nothing and add no indent, but their children are still
    /// visited.
    /// </summary>
    private static void PrintTree(Node node, int depth)
    {
        if (node is Widget { Name: not "" } widget)
        {
            var area = widget.WorldRect;
            var text = widget is Label label ? $" \"{label.Text}\"" : "";
            Console.WriteLine($"{new string(' ', depth++)}{widget.Name} {area.X:0} {area.Y:0} {area.Width:0} {area.Height:0}{text}");
        }

        foreach (var child in node.Children.Where(child => child.Active))
        {
            PrintTree(child, depth);
        }
    }

    private void Play(string[] words)
    {
        // The first three return without settling: a wait lasts just as long as it says, and a
        // picture or tree shows the present moment.
        switch (words)
        {
            case ["wait", var seconds]:
                host.Advance(CommandLine.Number(seconds));
                return;
            case ["shot", var file]:
                UnseenRun.SavePicture(file);
                return;
            case ["tree"]:
                PrintTree(CanvasRoot.Main, 0);
                return;
            default:
                Act(words);
                host.Advance(Settle);
                return;
        }
    }

    private void Act(string[] words)
    {
        // The number of words decides too: "tap Start" waits for a widget, "tap 10 20" hits a
        // point at once.
        switch (words)
        {
            case ["until", var name]: Await(name); break;
            case ["tap", var name]: host.Tap(Await(name)); break;
            case ["tap", var x, var y]: host.Tap(Point(x, y)); break;
            case ["hold", var name, var seconds]: host.Hold(Await(name), CommandLine.Number(seconds)); break;
            case ["drag", var x, var y, var toX, var toY]: host.Drag(Point(x, y), Point(toX, toY)); break;
            case ["wheel", var x, var y, var notches]: host.TurnWheel(Point(x, y), CommandLine.Number(notches)); break;
            case ["type", .. var text]: host.Type(string.Join(' ', text)); break;
            // An unknown key name fails the condition and ends in the default case, as no step.
            case ["key", var name] when Enum.TryParse(name, ignoreCase: true, out Key key): host.Press(key); break;
            case ["open", var view]: session.Open(view); break;
            case ["close"]: UIManagerExtension.CloseAllViewsWithoutDefaultMainViews(); break;
            case ["level", var number]: FastForward.PastLevel((int)CommandLine.Number(number)); break;
            case ["played", var number]: FastForward.PlayedTo((int)CommandLine.Number(number)); break;
            case ["everything"]: FastForward.OwnEverything(); break;
            case ["give", var currency, var amount]: Give((int)CommandLine.Number(currency), (long)CommandLine.Number(amount)); break;
            // Fractions count: 0.5 skips thirty minutes.
            case ["skip", var hours]: host.Skip(TimeSpan.FromHours(CommandLine.Number(hours))); break;
            case ["guides"]: Tutorial.GetInstance().SkipTutorial(false); break;
            default: throw new UsageException($"'{string.Join(' ', words)}' is no step; see --help.");
        }
    }

    /// <summary>
    /// A widget that is already there is returned without moving time. One that has to be waited
    /// for gets time to finish opening, and is then looked up afresh.
    /// </summary>
    private Widget Await(string name)
    {
        if (host.FindWidget(name) is null && host.RunUntil(() => host.FindWidget(name) is not null, Patience))
        {
            host.Advance(Settle);
        }

        return host.Require<Widget>(name);
    }
}
