/*
 * Turns indented text into a BehaviorTreeData, one line at a time. Parse strips comments and
 * passes each line to ReadLine, which takes it as a variable declaration or as a node. Attach
 * finds a node's parent from its indent, and ReadArguments sorts the rest of the line into
 * settings and comparisons. Comparisons are checked against the variables read so far, so a
 * declaration must stand above its first use. Faults in a line surface as a TreeTextException with
 * the line's number.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace BehaviorTree;

/// <summary>Reads the text in which designers write a tree; content/trees/README.md describes it.</summary>
public sealed partial class TreeText
{
    private readonly BehaviorTreeData _tree;
    private readonly BehaviorConfigNode _registry;
    /// <summary>
    /// The path from the root to the latest node, with indents strictly growing towards the top.
    /// </summary>
    private readonly Stack<(int Indent, NodeValue Node)> _open = [];

    private TreeText(string name, BehaviorConfigNode registry)
    {
        _tree = new BehaviorTreeData { fileName = name };
        _registry = registry;
    }

    /// <exception cref="TreeTextException">A line is faulty.</exception>
    public static BehaviorTreeData Parse(string name, string text, BehaviorConfigNode? registry = null)
    {
        var reader = new TreeText(name, registry ?? BehaviorConfigNode.Instance);
        var lines = text.Split('\n');
        for (var i = 0; i < lines.Length; i++)
        {
            try
            {
                // A # cuts the line even inside quotes. TrimEnd also drops the carriage return of
                // a Windows line end.
                reader.ReadLine(lines[i].Split('#')[0].TrimEnd());
            }
            catch (Exception fault) when (fault is FormatException or OverflowException or ArgumentException)
            {
                throw new TreeTextException(i + 1, fault);
            }
        }

        // Ids are list positions and so cannot collide here. Text without nodes keeps rootNodeId
        // at -1.
        reader._tree.IndexNodes();
        return reader._tree;
    }

    private void ReadLine(string line)
    {
        if (line.Length == 0)
        {
            return;
        }

        // Must come before the node pattern, which would also match a declaration and take "var"
        // for the kind.
        if (Declaration().Match(line) is { Success: true } declaration)
        {
            _tree.parameterList.Add(ReadValue(declaration.Groups["name"].Value, declaration.Groups["value"].Value));
            return;
        }

        var match = NodeLine().Match(line);
        var kind = match.Groups["kind"].Value;
        var sample = _registry.GetNode(kind) ?? throw new FormatException($"\"{line.Trim()}\" names no kind of node");
        // The id is read before the node is added, so it equals the node's index in nodeList, from
        // 0.
        var node = new NodeValue { id = _tree.nodeList.Count, identificationName = kind, NodeType = sample.NodeType };
        _tree.nodeList.Add(node);
        Attach(node, match.Groups["indent"].Length, match.Groups["on"].Value);
        ReadArguments(node, match.Groups["arguments"].Value);
    }

    private void Attach(NodeValue node, int indent, string selectedBy)
    {
        // Drops siblings and deeper nodes, leaving the nearest shallower one as parent: with 0, 2,
        // 4 open, an indent of 2 leaves 0.
        while (_open.Count > 0 && _open.Peek().Indent >= indent)
        {
            _open.Pop();
        }

        if (_open.TryPeek(out var parent))
        {
            AddChild(parent.Node, node, selectedBy);
        }
        else
        {
            // An empty stack means no shallower node is open, which only the first node may meet.
            _tree.rootNodeId = _tree.rootNodeId < 0 ? node.id : throw new FormatException("a tree has one root");
        }

        _open.Push((indent, node));
    }

    private static void AddChild(NodeValue parent, NodeValue child, string selectedBy)
    {
        if (parent.NodeType is NODE_TYPE.ACTION or NODE_TYPE.CONDITION)
        {
            throw new FormatException($"{parent.identificationName} takes no children");
        }

        var judges = parent.NodeType is NODE_TYPE.IF_JUDEG_PARALLEL or NODE_TYPE.IF_JUDEG_SEQUENCE;
        // The first child is the judge, so the count has to be read before this child is added.
        var isBranch = judges && parent.childNodeList.Count > 0;
        if (isBranch != selectedBy.Length > 0)
        {
            throw new FormatException("the branches of an if-judge node, and only they, start with \"on Success:\" or \"on Fail:\"");
        }

        parent.childNodeList.Add(child.id);
        if (judges)
        {
            // The judge's ifResult is only a filler, because NodeIfJudge looks for results among
            // ACTION entries.
            parent.ifJudgeDataList.Add(new IfJudgeData
            {
                nodeId = child.id,
                ifJudegType = isBranch ? NodeIfJudgeEnum.ACTION : NodeIfJudgeEnum.IF,
                ifResult = isBranch ? Enum.Parse<ResultType>(selectedBy) : ResultType.Fail,
            });
        }
    }

    private void ReadArguments(NodeValue node, string arguments)
    {
        // With the terms removed only the joining words may remain: "hp > 3 and foo" leaves "foo",
        // which is refused.
        if (Term().Replace(arguments, "").Split(' ').FirstOrDefault(word => word is not ("" or "and" or "or")) is { } stray)
        {
            throw new FormatException($"cannot read \"{stray}\"");
        }

        // Splitting at "or" first makes "and" bind tighter: "a > 1 and b < 2 or c == 3" gives the
        // groups [a, b] and [c].
        foreach (var alternative in arguments.Split(" or "))
        {
            var group = new ConditionGroup();
            foreach (Match term in Term().Matches(alternative))
            {
                var (name, sign, value) = (term.Groups["name"].Value, term.Groups["sign"].Value, term.Groups["value"].Value);
                if (sign == "=")
                {
                    ReadSetting(node, name, value);
                    continue;
                }

                node.parameterList.Add(ReadComparison(name, sign, value));
                group.parameterList.Add(name);
            }

            // An alternative that holds only settings adds no group.
            if (group.parameterList.Count > 0)
            {
                node.conditionGroupList.Add(group);
            }
        }
    }

    private static void ReadSetting(NodeValue node, string name, string value)
    {
        // The keys in the text are the property names themselves, so renaming such a property
        // changes the text format.
        switch (name)
        {
            case nameof(node.priority):
                node.priority = int.Parse(value, CultureInfo.InvariantCulture);
                break;
            case nameof(node.repeatTimes):
                node.repeatTimes = int.Parse(value, CultureInfo.InvariantCulture);
                break;
            case nameof(node.defaultResult):
                node.defaultResult = Enum.Parse<ResultType>(value);
                break;
            case nameof(node.subTreeConfig):
                // Naming a tree is what switches the node to CONFIG.
                node.subTreeType = SUB_TREE_TYPE.CONFIG;
                node.subTreeConfig = value.Trim('"');
                break;
            default:
                node.parameterList.Add(ReadValue(name, value));
                break;
        }
    }

    private NodeParameter ReadComparison(string name, string sign, string value)
    {
        var comparison = ReadValue(name, value);
        // ParameterCompareTool orders only values of one type, so after "var hp = 3" the term "hp
        // > 2.5" is refused.
        if (!_tree.parameterList.Exists(declared => declared.parameterName == name && declared.parameterType == comparison.parameterType))
        {
            throw new FormatException($"{name} is not declared as {comparison.parameterType}, so the comparison could never hold");
        }

        // The Term pattern lets through no other signs and "=" was handled earlier, so the default
        // arm is "!=".
        comparison.compare = sign switch
        {
            ">" => ParameterCompare.GREATER,
            "<" => ParameterCompare.LESS,
            ">=" => ParameterCompare.GREATER_EQUALS,
            "<=" => ParameterCompare.LESS_EQUAL,
            "==" => ParameterCompare.EQUALS,
            _ => ParameterCompare.NOT_EQUAL,
        };
        return comparison;
    }

    private static NodeParameter ReadValue(string name, string value)
    {
        var invariant = CultureInfo.InvariantCulture;
        // The order matters: quotes are tested before the dot, so "1.5" in quotes stays a string.
        // Unquoted, 12L is a long, 1.5 a float and 12 an int; other words fail in int.Parse.
        NodeParameter parameter = value switch
        {
            "true" or "false" => new() { parameterType = ParameterType.Bool, boolValue = value == "true" },
            ['"', .. var text, '"'] => new() { parameterType = ParameterType.String, stringValue = text },
            [.. var digits, 'L'] => new() { parameterType = ParameterType.Long, longValue = long.Parse(digits, invariant) },
            _ when value.Contains('.') => new() { parameterType = ParameterType.Float, floatValue = float.Parse(value, invariant) },
            _ => new() { parameterType = ParameterType.Int, intValue = int.Parse(value, invariant) },
        };
        parameter.parameterName = name;
        return parameter;
    }

    [GeneratedRegex(@"^var (?<name>\w+) = (?<value>.+)$")]
    private static partial Regex Declaration();

    /// <summary>
    /// Only spaces count as indent; a line that starts with a tab does not match.
    /// </summary>
    [GeneratedRegex(@"^(?<indent> *)(on (?<on>\w+): )?(?<kind>\w+)(?<arguments>.*)$")]
    private static partial Regex NodeLine();

    /// <summary>
    /// Two-character signs come first, or "&gt;= 3" would be read as "&gt;" with the value "=".
    /// Quoted values may contain spaces, others end at the first one.
    /// </summary>
    [GeneratedRegex("""(?<name>\w+) *(?<sign>[<>=!]=|[<>=]) *(?<value>"[^"]*"|\S+)""")]
    private static partial Regex Term();
}
