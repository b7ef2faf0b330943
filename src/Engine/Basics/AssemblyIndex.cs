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
    private readonly Lazy<ILookup<EntityHandle, TypeDefinitionHandle>> _heirs;
    private readonly Lazy<ILookup<string, TypeDefinitionHandle>> _byName;

    private unsafe AssemblyIndex(Module module)
    {
        if (!module.Assembly.TryGetRawMetadata(out var start, out var length))
        {
            throw new NotSupportedException($"{module.Assembly} has no index");
        }

        (_module, _reader) = (module, new MetadataReader(start, length));
        _heirs = new(() => _reader.TypeDefinitions.ToLookup(BaseOf));
        _byName = new(() => _reader.TypeDefinitions.Where(HasNameAndObjects).ToLookup(NameOf));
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
        var index = Of(ancestor.Assembly);
        return index.Below(MetadataTokens.EntityHandle(ancestor.MetadataToken)).OrderBy(static type => MetadataTokens.GetRowNumber(type))
            .Select(index.Resolve)
            .Where(static type => type is { IsAbstract: false, ContainsGenericParameters: false });
    }

    /// <summary>The classes of a simple name that can be made.</summary>
    public IEnumerable<Type> ClassesNamed(string name) => _byName.Value[name].Select(Resolve);

    private Type Resolve(TypeDefinitionHandle type) => _module.ResolveType(MetadataTokens.GetToken(type));

    private string NameOf(TypeDefinitionHandle type) => _reader.GetString(_reader.GetTypeDefinition(type).Name);

    // More than half of an assembly's types are written by the compiler.
    private bool HasNameAndObjects(TypeDefinitionHandle type)
    {
        var definition = _reader.GetTypeDefinition(type);
        return (definition.Attributes & TypeAttributes.Abstract) == 0 && !_reader.StringComparer.StartsWith(definition.Name, "<");
    }

    private IEnumerable<(TAttribute, TMember)> Marked<TAttribute, TMember>(HandleKind kind)
        where TAttribute : Attribute
        where TMember : MemberInfo
    {
        var constructors = _reader.GetTypeDefinition((TypeDefinitionHandle)MetadataTokens.EntityHandle(typeof(TAttribute).MetadataToken))
            .GetMethods().Select(static method => (EntityHandle)method).ToHashSet();
        return _reader.CustomAttributes.Select(_reader.GetCustomAttribute)
            .Where(mark => mark.Parent.Kind == kind && constructors.Contains(mark.Constructor))
            .Select(static mark => MetadataTokens.GetToken(mark.Parent))
            .Distinct()
            .Select(token => (TMember)_module.ResolveMember(token)!)
            .SelectMany(static member => member.GetCustomAttributes<TAttribute>(inherit: false), static (member, mark) => (mark, member));
    }

    private IEnumerable<TypeDefinitionHandle> Below(EntityHandle ancestor) =>
        _heirs.Value[ancestor].SelectMany(heir => Below(heir).Prepend(heir));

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
