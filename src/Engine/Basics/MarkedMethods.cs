/*
 * Scans the raw metadata of the assembly that declares an attribute, collects the tokens of
 * methods carrying it, and resolves just those through reflection as the result is enumerated.
 */
using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;

namespace Engine;

/// <summary>Finds methods by their attribute in the assembly's own index, without loading every type and method.</summary>
public static class MarkedMethods
{
    /// <summary>
    /// A method with two marks is listed twice, and GetCustomAttributes returns both marks each
    /// time, so without Distinct it would give four pairs instead of two.
    /// </summary>
    public static IEnumerable<(TAttribute Mark, MethodInfo Method)> With<TAttribute>()
        where TAttribute : Attribute =>
        Tokens(typeof(TAttribute)).Distinct()
            .Select(token => (MethodInfo)typeof(TAttribute).Module.ResolveMethod(token)!)
            .SelectMany(method => method.GetCustomAttributes<TAttribute>(inherit: false), (method, mark) => (mark, method));

    private static unsafe List<int> Tokens(Type attribute)
    {
        if (!attribute.Assembly.TryGetRawMetadata(out var start, out var length))
        {
            throw new NotSupportedException($"{attribute.Assembly} has no index");
        }

        var index = new MetadataReader(start, length);
        var wanted = (TypeDefinitionHandle)MetadataTokens.EntityHandle(attribute.MetadataToken);
        var tokens = new List<int>();
        foreach (var handle in index.CustomAttributes)
        {
            var mark = index.GetCustomAttribute(handle);
            // A constructor defined in this same assembly has a MethodDefinition handle, so marks
            // from other assemblies drop out here, before the cast that needs that kind.
            if (mark is { Parent.Kind: HandleKind.MethodDefinition, Constructor.Kind: HandleKind.MethodDefinition }
                && index.GetMethodDefinition((MethodDefinitionHandle)mark.Constructor).GetDeclaringType() == wanted)
            {
                tokens.Add(MetadataTokens.GetToken(mark.Parent));
            }
        }

        return tokens;
    }
}
