/*
 * Builds a material in two passes: the fixed entries go through Fields, then each entry under
 * "values" is set by the form it is written in. A file that already has problems gives no
 * material, while an unknown shader name is reported and reading goes on with what Shader.Find
 * returns.
 */
using System.Numerics;

namespace Zelk.Engine;

/// <summary>Reads { "shader": "Standard", "values": { "_Color": "#8c7a55" }, "keywords": [], "queue": 3000 }.</summary>
sealed class MaterialLoader() : DataFileLoader(typeof(Material), ".mat")
{
    protected override EngineObject? Read(DataFile data, string name, AssetStore assets)
    {
        if (data.Problems.Count > 0)
            return null;
        var fields = new Fields();
        var reader = new DataReader(data, assets);
        reader.Fill(fields, data.Root, "values");
        if (!ShaderTable.IsKnown(fields.Shader))
            data.Report(data.Root["shader"]!, "shader", $"there is no shader '{fields.Shader}'; {NearNames.Suggest(fields.Shader, ShaderTable.Names)}");
        var material = new Material(Shader.Find(fields.Shader)) { Queue = fields.Queue };
        foreach (var keyword in fields.Keywords)
            material.SetKeyword(keyword, true);
        foreach (var (tag, value) in fields.Tags)
            material.Tags[tag] = value;
        // A file without "values" leaves the shader's defaults in force.
        foreach (var (key, node) in data.Root["values"]?.Fields ?? [])
            SetValue(material, key, node, reader);
        return material;
    }

    /// <summary>
    /// The form decides the type, not the shader: 0.5 becomes a float, a list a Vector4, text with
    /// # a colour, and other text is read as a texture.
    /// </summary>
    static void SetValue(Material material, string name, DataNode node, DataReader reader)
    {
        if (node.Kind == DataKind.Number)
            material.Values.Set(name, reader.Value<float>(node, name));
        else if (node.Kind == DataKind.List)
            material.Values.Set(name, reader.Value<Vector4>(node, name));
        else if (node.Text.StartsWith('#'))
            material.Values.Set(name, Color.Hex(node.Text));
        else
            material.Values.Set(name, reader.Value<Texture>(node, name));
    }

    sealed class Fields
    {
        public string Shader { get; set; } = "Standard";

        /// <summary>
        /// Below zero, the material takes its shader's queue.
        /// </summary>
        public int Queue { get; set; } = -1;

        public List<string> Keywords { get; set; } = [];

        public Dictionary<string, string> Tags { get; set; } = [];
    }
}
