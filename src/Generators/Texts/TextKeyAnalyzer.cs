/*
 * Builds a set of known keys from the additional .csv files when a compilation starts, then checks
 * arguments and assignments against it. CheckArgument and CheckAssignment decide by name whether a
 * value is a text key. Check then reports each constant that Outcomes finds in the value and the
 * set lacks. The set is filled before the operation actions are registered and only read
 * afterwards, so concurrent callbacks can share it without a lock.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Generators.Texts;

/// <summary>
/// Reports constant text keys that no file of texts has. A text key is whatever is given to a parameter or property named like "titleKey",
/// or as the "key" of a method that shows texts.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class TextKeyAnalyzer : DiagnosticAnalyzer
{
    /// <summary>
    /// Matters only for a parameter called exactly "key"; the type that holds the method is not
    /// looked at.
    /// </summary>
    private static readonly string[] TextMethods = ["CountDown", "Format", "FormatKV", "ShowTips", "Template"];

    private static readonly DiagnosticDescriptor Missing = new(
        "TEXT001", "Missing text", "There is no text '{0}': add it to a file of content/texts", "Texts", DiagnosticSeverity.Error, true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [Missing];

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterCompilationStartAction(static start =>
        {
            var texts = start.Options.AdditionalFiles.Where(file => file.Path.EndsWith(".csv", StringComparison.Ordinal));
            var keys = new HashSet<string>(texts.SelectMany(file => KeysOf(file, start.CancellationToken)));
            start.RegisterOperationAction(it => CheckArgument(it, keys), OperationKind.Argument);
            // Members set in an object initializer arrive here too, as they are simple assignments
            // to Roslyn.
            start.RegisterOperationAction(it => CheckAssignment(it, keys), OperationKind.SimpleAssignment);
        });
    }

    /// <summary>
    /// The key is what stands before the first comma: "shop_title,Shop" gives "shop_title". Quotes
    /// are not interpreted, and a file whose text cannot be had adds no keys.
    /// </summary>
    private static IEnumerable<string> KeysOf(AdditionalText file, CancellationToken cancellation) =>
        file.GetText(cancellation)?.Lines.Select(line => line.ToString().Split(',')[0]) ?? [];

    private static void CheckArgument(OperationAnalysisContext context, HashSet<string> keys)
    {
        var argument = (IArgumentOperation)context.Operation;
        if (argument.Parameter is { } parameter
            && (IsTextKey(parameter.Name) || (parameter.Name == "key" && TextMethods.Contains(parameter.ContainingSymbol.Name))))
        {
            Check(context, argument.Value, keys);
        }
    }

    private static void CheckAssignment(OperationAnalysisContext context, HashSet<string> keys)
    {
        var assignment = (ISimpleAssignmentOperation)context.Operation;
        if (assignment.Target is IPropertyReferenceOperation { Property.Name: var name } && IsTextKey(name))
        {
            Check(context, assignment.Value, keys);
        }
    }

    /// <summary>
    /// The case counts: "titleKey" matches but plain "key" does not, which is why CheckArgument
    /// tests for that name separately.
    /// </summary>
    private static bool IsTextKey(string name) => name.EndsWith("Key", StringComparison.Ordinal);

    /// <summary>
    /// Constants that are empty, null or no string are passed over. Each outcome is judged by
    /// itself: for won ? "a" : "b" with only "a" known, the error is placed at "b".
    /// </summary>
    private static void Check(OperationAnalysisContext context, IOperation value, HashSet<string> keys)
    {
        foreach (var constant in Outcomes(value))
        {
            if (constant.ConstantValue.Value is string { Length: > 0 } key && !keys.Contains(key))
            {
                context.ReportDiagnostic(Diagnostic.Create(Missing, constant.Syntax.GetLocation(), key));
            }
        }
    }

    /// <summary>
    /// The constant case comes first so that "shop_" + "title" is checked as the one key
    /// "shop_title". A variable or a call ends in the last case and yields nothing, so keys made at
    /// run time go unreported.
    /// </summary>
    private static IEnumerable<IOperation> Outcomes(IOperation value) => value switch
    {
        { ConstantValue.HasValue: true } => [value],
        IConversionOperation conversion => Outcomes(conversion.Operand),
        IConditionalOperation choice => Outcomes(choice.WhenTrue).Concat(choice.WhenFalse is { } other ? Outcomes(other) : []),
        ICoalesceOperation choice => Outcomes(choice.Value).Concat(Outcomes(choice.WhenNull)),
        ISwitchExpressionOperation choice => choice.Arms.SelectMany(arm => Outcomes(arm.Value)),
        _ => [],
    };
}
