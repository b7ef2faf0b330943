using System.Collections.Concurrent;
using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;

namespace Engine;

/// <summary>
/// Finds classes and methods in an assembly's own index. Asking the assembly itself would load thousands of types, which takes time at the
/// start, and memory for as long as the game runs. Any thread may ask.
/// </summary>
public sealed class AssemblyIndex
{
    private static readonly ConcurrentDictionary<Module, AssemblyIndex> Known = new();

    private readonly Module _module;
    private readonly MetadataReader _reader;
    private readonly Lazy<Dictionary<int, List<int>>> _heirs;
    private readonly Lazy<Dictionary<string, List<int>>> _byName;

    // Classes stand here as numbers and are gone through in loops, because collections of handles would have to be compiled at the start.
    private unsafe AssemblyIndex(Module module)
    {
        if (!module.Assembly.TryGetRawMetadata(out var start, out var length))
        {
            throw new NotSupportedException($"{module.Assembly} has no index");
        }

        (_module, _reader) = (module, new MetadataReader(start, length));
        (_heirs, _byName) = (new(FindHeirs), new(FindNames));
    }

    public static AssemblyIndex Of(Assembly assembly) =>
        Known.GetOrAdd(assembly.ManifestModule, static module => new AssemblyIndex(module));

    /// <summary>The methods that carry an attribute, in the assembly that declares it.</summary>
    public static IEnumerable<(TAttribute Mark, MethodInfo Method)> MethodsWith<TAttribute>()
        where TAttribute : Attribute => Of(typeof(TAttribute).Assembly).Marked<TAttribute, MethodInfo>(HandleKind.MethodDefinition);

    /// <summary>The classes that carry an attribute, in the assembly that declares it.</summary>
    public static IEnumerable<(TAttribute Mark, Type Class)> ClassesWith<TAttribute>()
        where TAttribute : Attribute => Of(typeof(TAttribute).Assembly).Marked<TAttribute, Type>(HandleKind.TypeDefinition);

    /// <summary>The classes that can be made and derive from another one of the same assembly, by whatever way.</summary>
    public static IEnumerable<Type> ClassesBelow(Type ancestor)
    {
        var (index, classes) = (Of(ancestor.Assembly), new List<int>());
        index.CollectBelow(ancestor.MetadataToken, classes);
        classes.Sort();
        foreach (var number in classes)
        {
            if (index._module.ResolveType(number) is { IsAbstract: false, ContainsGenericParameters: false } type)
            {
                yield return type;
            }
        }
    }

    /// <summary>The classes of a simple name that can be made.</summary>
    public IEnumerable<Type> ClassesNamed(string name)
    {
        if (_byName.Value.TryGetValue(name, out var classes))
        {
            foreach (var number in classes)
            {
                yield return _module.ResolveType(number);
            }
        }
    }

    private static void Add<TKey>(Dictionary<TKey, List<int>> classes, TKey key, TypeDefinitionHandle type)
        where TKey : notnull
    {
        if (!classes.TryGetValue(key, out var found))
        {
            classes[key] = found = [];
        }

        found.Add(MetadataTokens.GetToken(type));
    }

    private Dictionary<int, List<int>> FindHeirs()
    {
        var heirs = new Dictionary<int, List<int>>();
        foreach (var type in _reader.TypeDefinitions)
        {
            Add(heirs, MetadataTokens.GetToken(BaseOf(type)), type);
        }

        return heirs;
    }

    // More than half of an assembly's types are written by the compiler.
    private Dictionary<string, List<int>> FindNames()
    {
        var names = new Dictionary<string, List<int>>();
        foreach (var type in _reader.TypeDefinitions)
        {
            var definition = _reader.GetTypeDefinition(type);
            if ((definition.Attributes & TypeAttributes.Abstract) == 0 && !_reader.StringComparer.StartsWith(definition.Name, "<"))
            {
                Add(names, _reader.GetString(definition.Name), type);
            }
        }

        return names;
    }

    private IEnumerable<(TAttribute, TMember)> Marked<TAttribute, TMember>(HandleKind kind)
        where TAttribute : Attribute
        where TMember : MemberInfo
    {
        var (wanted, last) = (typeof(TAttribute).MetadataToken, 0);
        foreach (var handle in _reader.CustomAttributes)
        {
            // The marks of one member follow each other.
            var mark = _reader.GetCustomAttribute(handle);
            var member = MetadataTokens.GetToken(mark.Parent);
            if (mark.Parent.Kind != kind || member == last || ClassOf(mark.Constructor) != wanted)
            {
                continue;
            }

            last = member;
            var found = (TMember)_module.ResolveMember(member)!;
            foreach (var attribute in found.GetCustomAttributes<TAttribute>(inherit: false))
            {
                yield return (attribute, found);
            }
        }
    }

    private int ClassOf(EntityHandle constructor) => constructor.Kind == HandleKind.MethodDefinition
        ? MetadataTokens.GetToken(_reader.GetMethodDefinition((MethodDefinitionHandle)constructor).GetDeclaringType())
        : 0;

    private void CollectBelow(int ancestor, List<int> classes)
    {
        if (_heirs.Value.TryGetValue(ancestor, out var heirs))
        {
            foreach (var heir in heirs)
            {
                classes.Add(heir);
                CollectBelow(heir, classes);
            }
        }
    }

    private EntityHandle BaseOf(TypeDefinitionHandle type)
    {
        var parent = _reader.GetTypeDefinition(type).BaseType;
        if (parent.Kind != HandleKind.TypeSpecification)
        {
            return parent;
        }

        // A generic base is written as its definition with its arguments.
        var signature = _reader.GetBlobReader(_reader.GetTypeSpecification((TypeSpecificationHandle)parent).Signature);
        return signature.ReadSignatureTypeCode() == SignatureTypeCode.GenericTypeInstance && signature.ReadByte() > 0
            ? signature.ReadTypeHandle()
            : parent;
    }
}
