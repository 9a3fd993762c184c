/*
 * Turns one node of a data file into a value of a simple type, and words the form that such a type
 * expects. Is tells whether a type belongs here, Read picks the conversion by type, and FormOf
 * supplies the text for a message when Read gives null. Colours, vectors, rotations and curves all
 * go through Numbers, which gathers a node's numbers and checks how many there are. Numbers are
 * parsed with the invariant culture, so the machine's language does not change what a file means.
 */
using System.Globalization;
using System.Numerics;

namespace Zelk.Engine;

/// <summary>Values that need nothing but what is written: texts, flags, numbers, names, colours, vectors and curves.</summary>
static class PlainValue
{
    public static bool Is(Type type) =>
        type == typeof(string) || type.IsPrimitive || type.IsEnum || type == typeof(Color) || type == typeof(Curve) || SizeOf(type) > 0;

    /// <summary>None when it is written in another form than <see cref="FormOf"/> tells.</summary>
    public static object? Read(Type type, DataNode node)
    {
        // Numbers and flags are taken by their text, so a name that looks like a number still
        // fills a string.
        if (type == typeof(string))
            return node.Kind is DataKind.Text or DataKind.Number or DataKind.Flag ? node.Text : null;
        // Bool is a primitive too, so this must come before the number case, which turns flags
        // down.
        if (type == typeof(bool))
            return node.Kind == DataKind.Flag ? node.Text == "true" : null;
        if (type.IsEnum)
            return ReadEnum(type, node);
        if (type.IsPrimitive)
            return ReadNumber(type, node);
        if (type == typeof(Color))
            return ReadColor(node);
        return type == typeof(Curve) ? ReadCurve(node) : ReadVector(type, node);
    }

    /// <summary>How such a value is written, for messages.</summary>
    public static string FormOf(Type type)
    {
        if (type == typeof(string))
            return "a text";
        if (type == typeof(bool))
            return "true or false";
        if (type.IsEnum)
            return "one of " + string.Join(", ", Enum.GetNames(type).Take(24));
        if (type.IsPrimitive)
            return IsReal(type) ? "a number" : $"a whole number that fits {type.Name}";
        if (type == typeof(Color))
            return "a colour such as \"#f0a83c\" or [1, 0.5, 0]";
        if (type == typeof(Curve))
            return "a number or a list of [time, value] pairs";
        // SizeOf gives 3 for a rotation as well; without this case the message would ask for x, y
        // and z.
        if (type == typeof(Quaternion))
            return "angles [pitch, yaw, roll] in degrees";
        // For a type that passes Is, only vectors are left: Vector3 has size 3 and gives "3
        // numbers [x, y, z]".
        var size = SizeOf(type);
        return $"{size} numbers [x, y{(size > 2 ? ", z" : "")}{(size > 3 ? ", w" : "")}]";
    }

    static bool IsReal(Type type) => type == typeof(float) || type == typeof(double);

    /// <summary>The numbers of a vector, three for the angles of a rotation; 0 for other types.</summary>
    static int SizeOf(Type type) =>
        type == typeof(Vector2) ? 2 : type == typeof(Vector3) || type == typeof(Quaternion) ? 3 : type == typeof(Vector4) ? 4 : 0;

    static object? ReadEnum(Type type, DataNode node)
    {
        if (node.Kind is not (DataKind.Text or DataKind.Number or DataKind.List))
            return null;
        // Enum.TryParse reads names parted by commas as combined flags, so a list of A and B
        // becomes "A,B" and yields both.
        var text = node.Kind == DataKind.List ? string.Join(",", node.Items.Select(x => x.Text)) : node.Text;
        // An empty list means no flags; its empty text would not parse, so zero is made directly.
        if (text.Length == 0 && node.Kind == DataKind.List)
            return Enum.ToObject(type, 0);
        return Enum.TryParse(type, text, ignoreCase: true, out var value) ? value : null;
    }

    static object? ReadNumber(Type type, DataNode node)
    {
        if (node.Kind != DataKind.Number)
            return null;
        try
        {
            if (IsReal(type))
                return Convert.ChangeType(double.Parse(node.Text, CultureInfo.InvariantCulture), type, CultureInfo.InvariantCulture);
            // Decimal holds every 64-bit integer exactly, which double does not. 1e3 and 2.0 pass
            // as whole, 1.5 gives null.
            return decimal.TryParse(node.Text, NumberStyles.Float, CultureInfo.InvariantCulture, out var whole) && whole == decimal.Truncate(whole)
                ? Convert.ChangeType(whole, type, CultureInfo.InvariantCulture)
                : null;
        }
        catch (OverflowException)
        {
            // A whole number outside the type's range, such as 300 for a byte, counts as a wrong
            // form.
            return null;
        }
    }

    static object? ReadColor(DataNode node)
    {
        if (node.Kind == DataKind.Text && Color.TryParse(node.Text, out var color))
            return color;
        // Text that is no colour also ends here and gives null, since Numbers finds no parts in
        // it. With three numbers alpha is 1.
        return Numbers(node, 3, 4) is { } n ? new Color(n[0], n[1], n[2], n.Length > 3 ? n[3] : 1) : null;
    }

    static object? ReadVector(Type type, DataNode node)
    {
        var size = SizeOf(type);
        if (Numbers(node, size, type == typeof(Quaternion) ? 4 : size) is not { } n)
            return null;
        if (type == typeof(Vector2))
            return new Vector2(n[0], n[1]);
        if (type == typeof(Vector3))
            return new Vector3(n[0], n[1], n[2]);
        if (type == typeof(Vector4))
            return new Vector4(n[0], n[1], n[2], n[3]);
        // Four numbers are the quaternion's own x, y, z and w; three are angles.
        return n.Length == 4 ? new Quaternion(n[0], n[1], n[2], n[3]) : Rotations.Euler(n[0], n[1], n[2]);
    }

    static Curve? ReadCurve(DataNode node)
    {
        if (node.Kind == DataKind.Number)
            return new Curve(new CurveKey(0, Numbers(node, 1, 1)![0]));
        if (node.Kind != DataKind.List)
            return null;
        var keys = node.Items.Select(x => Numbers(x, 2, 2)).ToArray();
        // One entry that is not a pair of numbers rejects the whole curve.
        return keys.All(x => x is not null) ? new Curve([.. keys.Select(x => new CurveKey(x![0], x[1]))]) : null;
    }

    static float[]? Numbers(DataNode node, int least, int most)
    {
        // A record gives its numbers in the order x, y, z, w, however the file orders them; absent
        // letters are dropped and lower the count.
        var parts = node.Kind switch
        {
            DataKind.Number => [node],
            DataKind.List => node.Items,
            DataKind.Record => [.. "xyzw".Select(c => node[c.ToString()]).OfType<DataNode>()],
            _ => new List<DataNode>(),
        };
        return parts.Count >= least && parts.Count <= most && parts.TrueForAll(x => x.Kind == DataKind.Number)
            ? [.. parts.Select(x => float.Parse(x.Text, CultureInfo.InvariantCulture))]
            : null;
    }
}
